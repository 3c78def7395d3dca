import { STATE_CLOSED } from '@/constants/order'
import { WITHDRAW_STATE } from '@/service/wallet/codes'
import { day, hour } from '../../durations.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { sampleOrders } from '../orders/order-samples.ts'
import { channelLabels } from './bill.ts'
import type { Bill, Withdrawal } from './bill.ts'

type SampleBill = Omit<Bill, 'id'>

/** 林木 has the long history. */
const uid = 6022

export const sampleWallets = () => ({
  6021: { balance: 8650, compensation: 1500 },
  6022: { balance: 500_000, compensation: 32_850 },
  6023: { balance: 3000, compensation: 0 },
})

const endings: Record<number, Partial<Withdrawal>> = {
  0: { state: WITHDRAW_STATE.IN_REVIEW, arrivalTime: undefined },
  2: { state: WITHDRAW_STATE.FAILED, arrivalTime: undefined, failMsg: '收款账号与姓名不一致' },
  5: { state: WITHDRAW_STATE.REJECTED, arrivalTime: undefined, failMsg: '售后单已撤销' },
}

export const sampleWithdrawals = (world: World): Withdrawal[] =>
  Array.from({ length: 26 }, (_, index) => {
    const time = now(world) - (index + 0.3) * 3.1 * day
    const alipay = { channel: 'alipay', accountName: '林木', accountNo: '10000006022' } as const
    return {
      reqNo: `W${80_000_026 - index}`,
      uid,
      amount: [3000, 1250, 800, 2000, 560][index % 5]!,
      time,
      state: WITHDRAW_STATE.ARRIVED,
      arrivalTime: time + 2 * hour,
      ...(index % 2 ? { channel: 'wechat' } : alipay),
      ...endings[index],
    }
  })

function orderBills(world: World): SampleBill[] {
  return sampleOrders(world).flatMap(({ uid, orderNo, total, payTime, state }): SampleBill[] => {
    if (!payTime || !total) return []
    const paid: SampleBill = {
      uid,
      orderNo,
      kind: 'payment',
      amount: total,
      time: payTime,
      payWay: '余额支付',
    }
    if (state !== STATE_CLOSED) return [paid]
    const refund: SampleBill = {
      ...paid,
      kind: 'refund',
      amount: total - 800,
      time: Math.min(payTime + day, now(world)),
      remark: '拒收退款，原路退回',
      deductRemark: '<p>包裹已发出后拒收，扣除发货运费 <b>8.00</b> 元。</p>',
    }
    return [paid, refund]
  })
}

const topUps = (world: World): SampleBill[] =>
  Array.from({ length: 16 }, (_, index) => ({
    uid,
    kind: 'topUp',
    amount: [50_000, 20_000, 100_000][index % 3]!,
    time: now(world) - (index + 0.6) * 2.7 * day,
    remark: '礼品卡转入',
  }))

/** Each payout follows the compensation that it paid out. */
function compensationBills(world: World): SampleBill[] {
  const remark = '发货延迟补偿'
  const unspent = Object.entries(sampleWallets()).flatMap(
    ([uid, { compensation: amount }]): SampleBill[] =>
      amount
        ? [
            {
              uid: Number(uid),
              kind: 'compensation',
              amount,
              time: now(world) - 2.4 * day,
              remark: '商品瑕疵补偿',
            },
          ]
        : [],
  )
  const paidOut = sampleWithdrawals(world).flatMap(
    ({ reqNo, amount, channel, arrivalTime: time }): SampleBill[] =>
      time
        ? [
            {
              uid,
              kind: 'withdrawal',
              amount,
              time,
              orderNo: reqNo,
              payWay: channelLabels[channel],
            },
            { uid, kind: 'compensation', amount, time: time - 1.2 * day, remark },
          ]
        : [],
  )
  return [...unspent, ...paidOut]
}

export const sampleBills = (world: World): Bill[] =>
  [...orderBills(world), ...topUps(world), ...compensationBills(world)]
    .sort((one, other) => one.time - other.time)
    .map((bill, index) => ({ ...bill, id: index + 1 }))
    .reverse()
