/*
 * Serves users the notices of their own grade changes and marks them as read. Both endpoints go
 * through noticesOf, whose new array still holds the stored objects, so setting a flag on one
 * changes the table.
 */
import type { checkGradeAlert, GradeAlert, setReadGradeAlert } from '@/service/user/user'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'

interface GradeNotice extends GradeAlert {
  uid: number
}

const notices = table('gradeNotices', (): GradeNotice[] => [
  { uid: 6022, id: 1, hasRead: false, oldGrade: 10, newGrade: 20 },
])

const noticesOf = ({ world, account }: Call<unknown>) =>
  notices(world).filter(({ uid }) => uid === account.uid)

export const endpoints: Endpoints = {
  'GET /pym-user/api/auth/user/grade/alert': (call: Call): Answer<typeof checkGradeAlert> =>
    noticesOf(call),

  'POST /pym-user/api/auth/user/grade/set_read'(
    call: Call<{ id: string }>,
  ): Answer<typeof setReadGradeAlert> {
    // The id arrives as text, so "1" becomes 1 for the strict comparison. An unknown id, or one of
    // another user, is passed over without an error.
    const notice = noticesOf(call).find(({ id }) => id === Number(call.fields.id))
    if (notice) notice.hasRead = true
  },
}
