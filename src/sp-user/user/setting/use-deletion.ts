/*
 * Leads from the settings to account deletion. `start` asks for confirmation and then picks the
 * next page by the user's phone, while `resume` carries on to the conditions after a short delay.
 * Both go through `goOn`, which makes its request before it opens a page.
 */
import { reactive } from 'vue'
import { store } from '@/framework/store'
import { $push } from '@/framework/utils/common'
import { showModal } from '@/kit/feedback'
import { useTimer } from '@/kit/timers'
import { logoffChecnPhone, SelectLoginOff } from '@/service/user/logoff'
import { useIsInFront } from '@/utils/in-front'

const conditionsPage = '/sp-user/cancel/cheack'
const verifyPage = `/sp-user/user/verify?redirect=${encodeURIComponent(conditionsPage)}`

/** Lets the binding page slide away before the next page opens. */
const RESUME_DELAY = 300

const reminder = {
  title: '注销提醒',
  content: '注销账号后，所有数据与资金清零，账号将永久注销，无法恢复!',
  confirmText: '继续注销',
}

const phoneWarning = {
  title: '安全警告',
  content:
    '当前账户未绑定手机号，存在安全隐患，注销账户将涉及您的账户安全。为了您的账户安全请绑定手机号后再提交注销申请。',
  confirmText: '前往绑定',
  cancelText: '返回',
}

/** The way from the settings to the deletion conditions, by way of the user's phone. */
export function useDeletion() {
  const isInFront = useIsInFront()
  const timer = useTimer()

  // If the request rejects, no page opens. The check comes after the wait because the user may
  // have left meanwhile.
  async function goOn(page: string) {
    await SelectLoginOff()
    if (isInFront()) await $push(page)
  }

  async function start() {
    if (!(await showModal(reminder))) return
    if (store.user.myUserInfo?.userPhone) return goOn(verifyPage)
    // Without a phone in the store the back end decides: a falsy answer skips the binding.
    if (!(await logoffChecnPhone())) return goOn(conditionsPage)
    if (isInFront() && (await showModal(phoneWarning))) await $push('/sp-user/user/bindTel')
  }

  const resume = () => timer.after(RESUME_DELAY, () => goOn(conditionsPage))

  return reactive({ start, resume })
}
