/*
 * Leads from a task to the place where it can be done, chosen by the task's matter; a matter
 * without a case does nothing. The popup and the page belong to the host, which is called back to
 * close the one and to answer for the other.
 */
import { $push, $reLaunch } from '@/framework/utils/common'
import { handleTaskReport } from '@/service/integral'
import { COMMUNITY_SHARE_ID, TASK_MATTER } from '@/service/task'
import type { MemberTask } from '@/service/task'
import { currentConfig } from '@/utils/common'
import { jump } from '@/utils/jump'

interface TaskHost {
  closePopup(): void
  isInFront(): boolean
  /** A visit has been reported, which may have earned points. */
  onReported(): void
}

function openSharedPage({ shareId }: MemberTask) {
  if (String(shareId) === COMMUNITY_SHARE_ID) return $push('/sp-user/circle/index')
  return jump({ key: 'h5', value: { url: `${currentConfig().zhuantiDes}?id=${shareId}` } })
}

/** Takes the user to where an open task can be done. */
export async function gotoHandleJump(task: MemberTask, host: TaskHost) {
  switch (task.matter) {
    case TASK_MATTER.PAID_ORDER:
    case TASK_MATTER.NEW_MEMBER:
    case TASK_MATTER.FIRST_ORDER:
      host.closePopup()
      await $reLaunch()
      break
    case TASK_MATTER.BROWSE:
      // The host is told even when the report fails, but the failure still rejects, so the popup
      // stays and no jump follows.
      await handleTaskReport({ matter: task.matter, busObj: task.id }).finally(host.onReported)
      host.closePopup()
      // Asked after the wait for the report, during which the user may have left.
      if (host.isInFront()) await jump(task.jump)
      break
    case TASK_MATTER.SHARE:
      await openSharedPage(task)
  }
}
