import type { account, compensateList, compensateType, getWithdraw } from '@/service/wallet'
import type {
  requestWithdrawal,
  WithdrawRecord,
  WithdrawRecordQuery,
  WithdrawRequest,
} from '@/service/wallet'
import { WITHDRAW_CHANNEL, WITHDRAW_STATE, WITHDRAWAL_RESTRICTED } from '@/service/wallet/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import { cents, sum, yuan } from '../../money.ts'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import { requirePayPassword } from '../payment/pay-password.ts'
import { channelLabels } from './bill.ts'
import type { Withdrawal } from './bill.ts'
import { walletOf } from './book.ts'
import { compensationOf, withdrawals } from './payouts.ts'

const { WECHAT, ALIPAY } = WITHDRAW_CHANNEL
const MINIMUM = cents(0.1)
const WECHAT_MAXIMUM = cents(200)

export function describeWithdrawal(withdrawal: Withdrawal): WithdrawRecord {
  const { reqNo, channel, state, accountNo, failMsg, arrivalTime } = withdrawal
  return {
    ...{ reqNo, state, accountNo, failMsg },
    ...(arrivalTime && { trxTimeBack: shopTime(arrivalTime), trxNo: reqNo.replace('W', 'T') }),
    paymentType: channel,
    accountType: channel === 'wechat' ? WECHAT : ALIPAY,
    tradeAmt: yuan(withdrawal.amount),
    createTime: shopTime(withdrawal.time),
    userName: withdrawal.accountName,
    remark: failMsg && '金额已退回补偿余额，可重新申请',
  }
}

function apply({ world, now, account, fields }: Call<WithdrawRequest>): Withdrawal {
  const { uid } = account
  const { accountName, accountNo } = fields
  const amount = cents(fields.tradeAmt)
  const isWechat = Number(fields.accountType) === WECHAT
  requirePayPassword(account, fields.payPassword)
  if (!(amount >= MINIMUM)) throw new Refusal('提现金额须大于0.1元')
  if (amount > compensationOf(world, uid).free) throw new Refusal('可提现余额不足')
  if (!isWechat && !(accountName && accountNo)) throw new Refusal('请填写支付宝账号和姓名')
  if (isWechat && amount > WECHAT_MAXIMUM) {
    throw new Refusal('微信零钱单笔最多提现200元，请分笔提现或改用支付宝', WITHDRAWAL_RESTRICTED)
  }
  const reqNo = `W${80_000_001 + withdrawals(world).length}`
  const common = { reqNo, uid, amount, time: now }
  return isWechat
    ? { ...common, channel: 'wechat', state: WITHDRAW_STATE.ON_ITS_WAY }
    : { ...common, channel: 'alipay', state: WITHDRAW_STATE.IN_REVIEW, accountName, accountNo }
}

export const endpoints: Endpoints = {
  'GET /pym-pay-account/api/auth/account/query/get'(call: Call): Answer<typeof account> {
    const { balance, compensation } = walletOf(call.world, call.account.uid)
    const { held, free } = compensationOf(call.world, call.account.uid)
    return {
      balanceAmt: yuan(balance),
      compensateAmt: yuan(compensation),
      enableCashingAmt: yuan(free),
      freezeAmt: yuan(held),
    }
  },

  'POST /pym-pay-account/api/auth/account/ka_query/compensate_withdrawing'(
    call: Call,
  ): Answer<typeof getWithdraw> {
    const { pendingCount, held, free } = compensationOf(call.world, call.account.uid)
    return {
      waitWithdrawCompensate: yuan(held),
      surCompensateAmt: yuan(free),
      totalNums: pendingCount,
    }
  },

  'POST /pym-pay-account/api/auth/account/opt/compensate_withdraw_channel_list': (): Answer<
    typeof compensateType
  > => [
    {
      accountType: WECHAT,
      label: channelLabels.wechat,
      icon: picture('pay/wx.svg'),
      tips: '单笔最多200元',
    },
    {
      accountType: ALIPAY,
      label: channelLabels.alipay,
      icon: picture('pay/ali.svg'),
      tips: '预计3个工作日内到账',
    },
  ],

  'POST /pym-pay-account/api/auth/account/opt/compensate_withdraw_new'(
    call: Call<WithdrawRequest>,
  ): Answer<typeof requestWithdrawal> {
    const withdrawal = apply(call)
    withdrawals(call.world).unshift(withdrawal)
    const { reqNo, channel, amount, accountNo } = withdrawal
    if (channel === 'wechat')
      return { appId: 'sandbox-app', mchId: '1000000001', packageInfo: reqNo }
    return { channelId: channel, tradeAmt: yuan(amount), accountNo }
  },

  'POST /pym-pay-account/api/auth/account/query_compensate_withdraw_list'(
    call: Call<WithdrawRecordQuery>,
  ): Answer<typeof compensateList> {
    const [first, last] = call.fields.createTime
    const selection = withdrawals(call.world).filter(
      ({ uid, time }) =>
        uid === call.account.uid && shopTime(time) >= first! && shopTime(time) <= last!,
    )
    return {
      list: pageOf(selection, call.fields).list.map(describeWithdrawal),
      alWithdrawCompensate: yuan(sum(selection, (one) => (one.arrivalTime ? one.amount : 0))),
    }
  },
}
