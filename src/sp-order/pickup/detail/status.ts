/*
 * Decides what a pickup's page says and offers in each state. `statusOf` picks a builder by state,
 * and the three states from collection to signing share `settlement`, which words the payment.
 * `freightLine` sums up the same payment in one line, in its own order of cases.
 */
import { isSettled, PICK_CHANNEL, PICKUP_STATE } from '@/service/pickup'
import type { PickupAnswer } from '@/service/pickup'
import { readAmount } from '@/utils/amount'
import { money } from '../components/freight'
import { bookedWindow } from '../components/windows'

type Pickup = Partial<PickupAnswer>

export interface Status {
  heading?: string
  /** A code or an amount, after its label. */
  figure?: [label: string, value: string]
  notes?: string[]
  button?: { text: string; action: 'rebook' | 'pay' }
}

const isPaidToCourier = ({ pickChannel }: Pickup) => pickChannel === PICK_CHANNEL.SF

/**
 * Needs both the flag and an amount other than 0. The result is only truthy or falsy, not a
 * boolean.
 */
const isPaid = ({ isPay, realPayFee }: Pickup) => isPay && readAmount(realPayFee)

/**
 * The first case that fits wins, so a payment already made hides any amount still listed as
 * payable.
 */
function settlement(pickup: Pickup): Status {
  if (isPaid(pickup)) return { figure: ['您已支付', money(pickup.realPayFee)] }
  if (readAmount(pickup.payableFee) && !isPaidToCourier(pickup))
    return {
      figure: ['待支付', money(pickup.payableFee)],
      notes: ['请线上支付超出运费，以免影响售后流程'],
      button: { text: '立即支付', action: 'pay' },
    }
  // Here the courier collects the excess in person, so there is no pay button. With a total of 14
  // and a first weight of 12, the figure reads "已抵扣首重￥12.00".
  if (readAmount(pickup.totalFee) && isPaidToCourier(pickup))
    return {
      figure: ['已抵扣首重', money(pickup.firstWeightAmount)],
      notes: ['超出运费请和快递员核对，并线下支付哦'],
    }
  if (readAmount(pickup.subsidyFee)) return { figure: ['退换无忧已抵扣', money(pickup.subsidyFee)] }
  return {}
}

function booked(pickup: Pickup): Status {
  if (!pickup.pickCode) return { heading: '下单成功', notes: ['正在分配快递员上门'] }
  // Without both dates this is an empty text, and the heading then stays empty too instead of
  // naming no time.
  const window = bookedWindow(pickup)
  return {
    heading: window && `${window}快递员将上门取件`,
    figure: ['取件码', pickup.pickCode],
    notes: ['请在快递员上门后出示取件码'],
  }
}

/**
 * `as const` keeps the action as the literal "rebook", which the type of `Status.button` demands.
 */
const rebook = (text = '重新提交') => ({ text, action: 'rebook' }) as const

const statuses: Record<number, (pickup: Pickup) => Status> = {
  [PICKUP_STATE.FAILED]: () => ({
    heading: '下单失败',
    notes: ['下单失败，请重新提交'],
    button: rebook('去提交'),
  }),
  [PICKUP_STATE.PROCESSING]: (pickup) => ({
    heading: '处理中',
    notes: ['请耐心等待', ...(isPaidToCourier(pickup) ? [] : ['等待系统展示运费后在线支付哦'])],
  }),
  [PICKUP_STATE.BOOKED]: booked,
  // The total counts as an estimate in this state, and the label says so.
  [PICKUP_STATE.PICKED_UP]: ({ totalFee, pickHint }) => ({
    heading: '已取件',
    figure: readAmount(totalFee) ? ['预估运费', money(totalFee)] : undefined,
    notes: pickHint ? [pickHint] : [],
  }),
  [PICKUP_STATE.CANCELLED]: () => ({ heading: '已取消', button: rebook() }),
  [PICKUP_STATE.FALSE_PICKUP]: () => ({
    heading: '虚假揽件',
    notes: ['快递员误操作，请重新下单'],
    button: rebook(),
  }),
  [PICKUP_STATE.COLLECTED]: (pickup) => ({ heading: '已揽收', ...settlement(pickup) }),
  [PICKUP_STATE.IN_TRANSIT]: (pickup) => ({ heading: '在途中', ...settlement(pickup) }),
  [PICKUP_STATE.SIGNED]: (pickup) => ({ heading: '已签收', ...settlement(pickup) }),
}

/**
 * A missing or unlisted state finds no builder and gives an empty status.
 */
export const statusOf = (pickup: Pickup): Status => statuses[Number(pickup.state)]?.(pickup) ?? {}

export function freightLine(pickup: Pickup) {
  if (!isSettled(pickup.state)) return '运费以快递实际计量为准'
  const payable = readAmount(pickup.payableFee)
  // Goes on only if the fee is paid or exactly 0. A payable fee of 4 gives "待支付 ￥4.00", while an
  // unknown one gives an empty line.
  if (!isPaid(pickup) && payable !== 0) return payable ? `待支付 ${money(payable)}` : ''
  // From here on nothing is owed, and what remains is who covered the freight: the first-weight
  // deduction, the insurance or the user.
  if (isPaidToCourier(pickup)) return `已抵扣 ${money(pickup.firstWeightAmount)}`
  if (pickup.freightComCode === 'PICC') return `已抵扣 ${money(pickup.subsidyFee)}`
  return `实付 ${money(pickup.realPayFee)}`
}

/**
 * States that rule out a change even while the freight is not settled.
 */
const closedStates: number[] = [
  PICKUP_STATE.PICKED_UP,
  PICKUP_STATE.CANCELLED,
  PICKUP_STATE.FALSE_PICKUP,
]

export const canChange = ({ state }: Pickup) =>
  !isSettled(state) && !closedStates.includes(Number(state))

export const isShared = ({ relatedNum }: Pickup) => Number(relatedNum) > 1
