import { reactive } from 'vue'
import { $toast } from '@/framework/utils/common'
import { pageBelow } from '@/kit/pages/stack'
import { getUserInfo } from '@/service/user/user'
import { useIsInFront } from '@/utils/in-front'

/** What a page does after it has bound a phone number. */
export function usePhoneChange() {
  const isInFront = useIsInFront()
  let hasChanged = false

  /** Shows the success toast, then calls `leave` unless the user has left the page meanwhile. */
  async function finish(leave: () => unknown) {
    hasChanged = true
    getUserInfo().catch(() => {})
    await $toast('绑定成功', 'success')
    if (isInFront()) leave()
  }

  /** Call this from `onBackPress`: the page below shows the new number however the user goes back. */
  function refreshPageBelow() {
    if (hasChanged) void pageBelow()?.call('init', '')
  }

  return reactive({ finish, refreshPageBelow })
}
