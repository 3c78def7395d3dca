/*
 * Lists the caller's grade changes and marks them as read; the notices live in a table of the
 * world.
 */
import type { GradeAlert } from '@/service/user/user'
import { table } from '../world.ts'
import type { Call, Endpoints } from './call.ts'

interface GradeNotice extends GradeAlert {
  uid: number
}

const notices = table('gradeNotices', (): GradeNotice[] => [
  { uid: 6022, id: 1, hasRead: false, oldGrade: 10, newGrade: 20 },
])

/**
 * The filter copies the list but not the notices, so a change to a notice found here reaches the
 * table.
 */
const noticesOf = ({ world, account }: Call<unknown>) =>
  notices(world).filter(({ uid }) => uid === account.uid)

export const gradeNotices: Endpoints = {
  'GET /pym-user/api/auth/user/grade/alert': (call: Call): GradeAlert[] => noticesOf(call),

  'POST /pym-user/api/auth/user/grade/set_read'(call: Call<{ id: string }>): null {
    // An unknown id, or one of another user, changes nothing and still gets null.
    const notice = noticesOf(call).find(({ id }) => id === Number(call.fields.id))
    if (notice) notice.hasRead = true
    return null
  },
}
