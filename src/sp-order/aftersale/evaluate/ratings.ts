/*
 * Converts ratings between the earlier evaluation, the form and the body to send, and checks them
 * in between.
 */
import type { EvaluationBody, UserEvaluation } from '@/service/aftersale'

export interface Rating {
  /** The number of lit stars. */
  score: number
  label: string
}

/** `key` begins the names of a dimension's fields at the back end. */
export const dimensions = [
  { key: 'product', cateType: 1, title: '收到商品情况' },
  { key: 'transport', cateType: 2, title: '发货快递情况' },
  { key: 'after', cateType: 3, title: '售后服务情况' },
] as const

export type Ratings = Record<(typeof dimensions)[number]['key'], Rating>

export const TOP_SCORE = 3

/**
 * Missing fields become 0 stars and an empty label, the two values that problemOf reports as
 * unanswered. The label keys read here end in a lower-case "labels", unlike the "Labels" that
 * bodyOf sends.
 */
export function ratingsOf(earlier: UserEvaluation = {}): Ratings {
  const read = (key: keyof Ratings) => ({
    score: Number(earlier[`${key}UserScore`] ?? 0),
    label: earlier[`${key}labels`] ?? '',
  })
  return { product: read('product'), transport: read('transport'), after: read('after') }
}

/** Why the ratings cannot be sent yet. */
export function problemOf(ratings: Ratings, text: string) {
  // Scores are checked before labels and labels before the text, so the user sees one message at a
  // time; undefined means the ratings can be sent.
  const all = Object.values(ratings)
  if (all.some(({ score }) => !score)) return '请评价'
  if (all.some(({ label }) => !label)) return '请选择订单评价标签'
  // One dimension below 3 stars or labelled '其他' is enough to require a text that is not blank.
  const needsText = all.some(({ score, label }) => score < TOP_SCORE || label === '其他')
  if (needsText && !text.trim()) return '亲，烦请您留下宝贵建议，帮助我们改善哦~'
}

export const bodyOf = (
  saleNo: string,
  { product, transport, after }: Ratings,
  evaluateContent: string,
): EvaluationBody => ({
  saleNo,
  evaluateContent,
  productUserScore: product.score,
  productLabels: product.label,
  transportUserScore: transport.score,
  transportLabels: transport.label,
  afterUserScore: after.score,
  afterLabels: after.label,
})
