/*
 * Holds the form and the requests of the withdrawal page. `load` fetches the channels and the
 * limit together; `send` submits the form, reads the limit again and then either hands over to the
 * messenger's transfer or shows the submitted record.
 */
import { reactive } from 'vue'
import { $push, $toast } from '@/framework/utils/common'
import { showLoading } from '@/kit/feedback'
import { requestMerchantTransfer } from '@/kit/messenger'
import { account, compensateType, weChatWithdraw, WITHDRAW_CHANNEL } from '@/service/wallet'
import type { WithdrawChannel, WithdrawResult } from '@/service/wallet'
import { readAmount } from '@/utils/amount'
import { useIsInFront } from '@/utils/in-front'
import { newestRun } from '@/utils/newest-run'
import { offerRecords } from '@/utils/offer-records'
import { submittedUrl } from '../components/urls'
import type { WithdrawalForm } from './rules'

export function useWithdrawal(hideKeypad: () => void) {
  const isInFront = useIsInFront()
  const form = reactive<WithdrawalForm>({ accountType: WITHDRAW_CHANNEL.WECHAT, amount: '' })
  const state = reactive({
    form,
    channels: [] as WithdrawChannel[],
    limit: undefined as number | undefined,
    load,
    loadAccount,
    send,
  })
  let isSending = false

  async function load() {
    await Promise.all([loadChannels(), loadAccount()])
  }

  async function loadChannels() {
    const { WECHAT, ALIPAY } = WITHDRAW_CHANNEL
    state.channels = await compensateType()
    const hasWechat = state.channels.some(({ accountType }) => accountType === WECHAT)
    // Without the WECHAT channel, and so for an empty list too, ALIPAY is chosen.
    form.accountType = hasWechat ? WECHAT : ALIPAY
  }

  async function loadAccount() {
    const isNewest = newestRun(state, 'account')
    const { enableCashingAmt } = await account()
    // Loads can overlap, such as the one on opening and the one after sending. An older answer
    // must not bring back the limit from before the withdrawal.
    if (isNewest()) state.limit = readAmount(enableCashingAmt) ?? 0
  }

  async function send(payPassword: string) {
    // The flag is set before the first `await`, so a second call made meanwhile sends no second
    // request.
    if (isSending) return
    const { amount: tradeAmt, accountType, accountName, accountNo } = form
    const request = { tradeAmt, payPassword, accountName, accountNo }
    isSending = true
    const loading = showLoading('加载中...', { mask: true })
    const result = await weChatWithdraw({
      ...request,
      accountType: String(accountType),
      amtType: '2',
    })
      .finally(() => {
        // Released after a failure too, or no further attempt could be made.
        isSending = false
        loading.hide()
        hideKeypad()
        // Also after a failure: if only the answer was lost, the limit has fallen.
        void loadAccount().catch(() => {})
      })
      .catch(offerRecords('提现', '申请可能已提交', '提现记录', '/sp-user/wallet/record'))
    // Cleared only once an answer has come; after a failure the typed amount stays.
    form.amount = ''
    await (accountType === WITHDRAW_CHANNEL.WECHAT
      ? confirmTransfer(result)
      : showSubmitted(result))
  }

  async function confirmTransfer({ appId, mchId, packageInfo }: WithdrawResult) {
    await requestMerchantTransfer({
      mchId: mchId ?? '',
      package: packageInfo ?? '',
      appId: appId ?? '',
    })
    void $toast('提现申请已提交')
  }

  async function showSubmitted(result: WithdrawResult) {
    await $toast('提交成功', 'success')
    // The user may have left while the toast was showing, and is then not pulled to another page.
    if (isInFront()) await $push(submittedUrl(result))
  }

  return state
}
