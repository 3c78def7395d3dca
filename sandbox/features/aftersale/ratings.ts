/*
 * Serves the labels that a buyer can choose when rating a completed after-sale request, and stores
 * the rating. Both endpoints read one catalogue, nested by category, star score and label, so a
 * place in it decides the ids sent out and what a submitted rating is checked against.
 */
import { AFTERSALE_COMPLETE } from '@/constants/order'
import type { EvaluationBody, getEvaluateLabel, updateEvaluateSubmit } from '@/service/aftersale'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { requireSale } from './book.ts'
import type { SaleCall } from './book.ts'
import { requireState } from './life-cycle.ts'

/** For the goods, the delivery and the service: the labels of one, two and three stars. */
const catalogue = [
  [
    ['质量差', '与描述不符'],
    ['做工一般', '包装简陋'],
    ['质量很好', '与描述一致'],
  ],
  [
    ['发货太慢', '包裹破损'],
    ['速度一般', '未送上门'],
    ['发货很快', '包装完好'],
  ],
  [
    ['处理太慢', '问题没解决'],
    ['等待较久', '流程麻烦'],
    ['处理及时', '态度很好'],
  ],
].map((scores) => scores.map((labels) => [...labels, '其他']))

/**
 * A label's id comes from its place: category 1, score 2, index 0 gives 100 + 20 + 1 = 121, sent
 * with cateType 2 and userScore 3. Moving a label therefore changes its id.
 */
export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/after_sale/v3/evaluate_label': (): Answer<typeof getEvaluateLabel> =>
    catalogue.map((scores, category) => ({
      cateType: category + 1,
      labels: scores.flatMap((labels, score) =>
        labels.map((content, index) => ({
          id: category * 100 + score * 10 + index + 1,
          content,
          userScore: score + 1,
        })),
      ),
    })),

  'POST /pym-order-app/api/auth/after_sale/evaluate_submit'(
    call: SaleCall<EvaluationBody>,
  ): Answer<typeof updateEvaluateSubmit> {
    const sale = requireSale(call)
    requireState(sale, AFTERSALE_COMPLETE)
    if (sale.rating) throw new Refusal('该售后单已评价')
    const { evaluateContent, productUserScore, transportUserScore, afterUserScore } = call.fields
    const { productLabels, transportLabels, afterLabels } = call.fields
    const scores = [productUserScore, transportUserScore, afterUserScore]
    // The index is the category, so both arrays must keep the catalogue's order. A score outside
    // one to three finds no labels, and the rating is refused.
    const isOffered = (label: string, index: number) =>
      catalogue[index]![scores[index]! - 1]?.includes(label)
    if (![productLabels, transportLabels, afterLabels].every(isOffered))
      throw new Refusal('评价标签不存在')
    sale.rating = {
      ...{ evaluateContent, productUserScore, transportUserScore, afterUserScore },
      productlabels: productLabels,
      transportlabels: transportLabels,
      afterlabels: afterLabels,
    }
  },
}
