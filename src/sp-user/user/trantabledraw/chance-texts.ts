/*
 * Turns a rule for earning lottery chances into the title, note, description and button that the
 * user reads. `describeChance` picks a writer by `joinType`, and each writer fills in zeros for
 * missing numbers, so an incomplete rule still gives a readable text. Several writers share
 * `progress` for the note and `untilComplete` for the button. Numbers may arrive as strings or
 * null, which is why limits pass through `Number` before they are tested.
 */
import { JOIN_TYPE } from '@/service/lottery'
import type { ChanceRule } from '@/service/lottery'

export interface ChanceText {
  title: string
  /** The chances earned and their limit. */
  note?: string
  description: string
  button: string
  /** The button is grey. */
  isDone?: boolean
}

const ANY_PURCHASE = 1

/**
 * Null and missing both count as 0, so a rule without numbers reads （0/0）.
 */
const progress = (earned?: number, limit?: number) => `（${earned ?? 0}/${limit ?? 0}）`

/**
 * Meant to be spread into a text: `isDone` is set only when `isComplete` is exactly 1, and is
 * absent otherwise.
 */
const untilComplete = ({ isComplete }: ChanceRule, button: string) =>
  isComplete === 1 ? { button: '已完成', isDone: true } : { button }

function buyGoods(rule: ChanceRule): ChanceText {
  const isAnyPurchase = rule.productType === ANY_PURCHASE
  // Each kind of purchase has its own daily limit. A missing limit becomes NaN and '0' becomes 0;
  // both are falsy and drop the clause about the limit.
  const dayLimit = Number(isAnyPurchase ? rule.orderDayGainNum : rule.productDayGainNum)
  const offer = isAnyPurchase
    ? '购买下列商品均可以获得抽奖机会'
    : `购买下列商品单笔订单满¥${rule.productAmt ?? 0}可以获得抽奖机会`
  return {
    title: '购买商品',
    note: progress(rule.orderUserDayGainNum, rule.orderGainNum),
    description: offer + (dayLimit ? `，每日最多获得${dayLimit}次抽奖机会` : ''),
    button: '查看商品',
  }
}

function payAmount(rule: ChanceRule): ChanceText {
  // With a daily number the text speaks of today in both places; otherwise it opens with the order
  // and the second place stays empty.
  const today = Number(rule.orderDayGainNum) ? '今日' : ''
  return {
    title: '支付订单',
    note: progress(rule.orderUserDayGainNum, rule.orderGainNum),
    description: `${today || '订单'}实付累计满￥${rule.orderAmt ?? 0}，${today}可获得一次抽奖机会`,
    button: '去下单',
  }
}

/**
 * Only the label is taken from `untilComplete`; `isDone` comes from comparing the two counts. They
 * are compared as numbers, because as strings '9' would rank above '10'. An unknown
 * `userCreditNum` shows as 0 but counts as Infinity, so the button is grey.
 */
function exchangePoints(rule: ChanceRule): ChanceText {
  const { creditPoint, userCreditNum } = rule
  const creditNum = rule.creditNum ?? 0
  return {
    title: '积分兑换',
    description: `每次可以使用 ${creditPoint ?? 0} 积分，兑换一次抽奖机会`,
    button: untilComplete(rule, `兑换${userCreditNum ?? 0}/${creditNum}`).button,
    isDone: Number(userCreditNum ?? Infinity) >= Number(creditNum),
  }
}

const guess = (rule: ChanceRule): ChanceText => ({
  title: '奥运竞猜',
  description: `每猜中${rule.goldMedalNum ?? 0}次金牌数，可获得一次抽奖机会`,
  ...untilComplete(rule, '去竞猜'),
})

function confirmReceipt(rule: ChanceRule): ChanceText {
  // A daily limit goes before the limit of the whole campaign: 1 and 5 give （0/1）, 0 and 5 give
  // （0/5）.
  const dayLimit = Number(rule.orderConfirmDayGainNum)
  const limit = dayLimit || (rule.orderConfirmGainNum ?? 0)
  const period = dayLimit ? '每日最多' : '活动期间可获得'
  return {
    title: '确认收货',
    note: progress(rule.orderConfirmUserDayGainNum, limit),
    description: `确认收货一笔活动期间下单的订单可获得一次抽奖机会，${period}${limit}次`,
    ...untilComplete(rule, '查看商品'),
  }
}

function browse(rule: ChanceRule): ChanceText {
  const title = `浏览「${rule.viewPageTitle ?? ''}」`
  return {
    title,
    note: progress(rule.viewPageDayUserGainNum, rule.viewPageDayGainNum),
    description: `${title}可获取抽奖机会一次，每日最多${rule.viewPageDayGainNum ?? 0}次`,
    ...untilComplete(rule, '去浏览'),
  }
}

/**
 * `describeChance` looks up here, so a new join type needs an entry to get a text.
 */
const writers: Record<number, (rule: ChanceRule) => ChanceText> = {
  [JOIN_TYPE.GOODS]: buyGoods,
  [JOIN_TYPE.AMOUNT]: payAmount,
  [JOIN_TYPE.POINTS]: exchangePoints,
  [JOIN_TYPE.GUESS]: guess,
  [JOIN_TYPE.RECEIPT]: confirmReceipt,
  [JOIN_TYPE.BROWSE]: browse,
}

/** Nothing for a way that this version of the app doesn't know. */
export const describeChance = (rule: ChanceRule) => writers[rule.joinType]?.(rule)
