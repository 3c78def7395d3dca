import { service } from '@/framework'

/** A notice that the user's grade has changed; 10 is an ordinary member, 20 an SVIP. */
export interface GradeAlert {
  id: number
  hasRead: boolean
  oldGrade: number
  newGrade: number
}

export const checkGradeAlert = () =>
  service.get<GradeAlert[]>({
    url: '/pym-user/api/auth/user/grade/alert',
    isToastError: false,
  })

export const setReadGradeAlert = (id: number) =>
  service.postForm<null>({
    url: '/pym-user/api/auth/user/grade/set_read',
    data: { id },
    isToastError: false,
  })
