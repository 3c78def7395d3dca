/*
 * Loads the notices about grade changes and marks one as read by its id. Both requests turn the
 * error toast off, so a failure isn't announced to the user.
 */
import { service } from '@/framework'

export const GRADE = { MEMBER: 10, SVIP: 20, SHOPKEEPER: 40 } as const

/** A notice that the user's `GRADE` has changed. */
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
    fallback: [],
  })

export const setReadGradeAlert = (id: number) =>
  service.postForm<null>({
    url: '/pym-user/api/auth/user/grade/set_read',
    data: { id },
    isToastError: false,
  })
