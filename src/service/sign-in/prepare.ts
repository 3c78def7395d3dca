/*
 * Turns the answers of the sign-in requests into data that a page can draw. `preparePageData`
 * dates the records, merges the promotion's rules into one list and joins each rule to the record
 * that settles it. `splitPrizes` names the prizes of one sign-in and parts them by result. Nothing
 * here keeps state, and the time to judge by is passed in.
 */
import { date } from '@/framework/utils/date'
import { PRIZE_RESULT } from './codes'
import type {
  SignInPageAnswer,
  SignInPageData,
  SignInPrize,
  SignInPrizeAnswer,
  SignInPrizes,
  SignInPromotion,
  SignInRecord,
  SignInRule,
} from './types'

const { VITE_IMAGE_HOST: pictures } = import.meta.env

/** The shop's calendar day: "2030-05-01". */
export const dayOf = (time: number | string) => date(time).format('YYYY-MM-DD')

/**
 * A null or missing list becomes an empty one, so the lookups below need no check.
 */
const withDays = <Row extends SignInRecord>(records?: Row[] | null) =>
  (records ?? []).map((record) => ({ ...record, timeStr: dayOf(record.createTime) }))

function rulesOf(promotion: SignInPromotion): SignInRule[] {
  const rules = [...(promotion.ruleList ?? []), ...(promotion.specifyDateList ?? [])]
  if (promotion.everydayEnable !== 1) return rules
  // This rule has no `id`, so its record is found by day instead.
  const everyDayRule = {
    everyDay: true,
    activityType: promotion.activityType,
    activityPrizeName: promotion.everydayGiftTitle,
    activityPrizeImg: promotion.everydayGiftCover,
    points: promotion.everydayPoints,
  }
  return [everyDayRule, ...rules]
}

function outcomeOf({ everyDay }: SignInRule, record?: SignInRecord) {
  if (!record) return { finish: false }
  // The every-day prize has only the sign-in as its record, and that carries no result.
  const isPaid = record.result === PRIZE_RESULT.PAID || (everyDay && !record.result)
  // A reward record without a result therefore counts as missed.
  const result = isPaid ? PRIZE_RESULT.PAID : PRIZE_RESULT.MISSED
  return { finish: true, result, finishTime: record.createTime }
}

/** Gathers the promotion's rules, and marks those whose prize has been dealt with. */
export function preparePageData(answer: SignInPageAnswer, now: number): SignInPageData {
  const signInRecord = withDays(answer.signInRecord)
  const rewardCollectionRecord = withDays(answer.rewardCollectionRecord)
  // On 2030-05-02 a sign-in of 2030-05-01 no longer matches, so the every-day rule is open again.
  const recordOf = ({ everyDay, id }: SignInRule) =>
    everyDay
      ? signInRecord.find(({ timeStr }) => timeStr === dayOf(now))
      : rewardCollectionRecord.find(({ ruleId }) => ruleId === id)

  const ruleList = (answer.signInPromotion ? rulesOf(answer.signInPromotion) : []).map((rule) => ({
    ...rule,
    ...outcomeOf(rule, recordOf(rule)),
    specifyDateStr: rule.specifyDate ? date(rule.specifyDate).format('M月D日') : undefined,
  }))
  // The spread comes first, so that the dated lists replace the nullable ones.
  return { ...answer, signInRecord, rewardCollectionRecord, ruleList }
}

const icons: Record<string, string> = {
  积分: `${pictures}/things/coin.webp`,
  优惠券: `${pictures}/things/ticket.webp`,
}

function withName(prize: SignInPrizeAnswer): SignInPrize {
  const { type, value, giftCover } = prize
  // A value of 10 with the type 积分 is named "10积分"; a type without an icon shows its value alone.
  return icons[type]
    ? { ...prize, prizeName: `${value}${type}`, image: icons[type] }
    : { ...prize, prizeName: String(value), image: giftCover }
}

export function splitPrizes(answer: SignInPrizeAnswer[]): SignInPrizes {
  const prizes = answer.map(withName)
  return {
    success: prizes.filter(({ result }) => result === PRIZE_RESULT.PAID),
    fail: prizes.filter(({ result }) => result !== PRIZE_RESULT.PAID),
  }
}
