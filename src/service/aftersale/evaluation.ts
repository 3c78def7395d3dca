import { service } from '@/framework'

export interface EvaluateLabel {
  id: number
  content: string
  /** The score, 1 to 3, for which the label is offered. */
  userScore: number
}

export interface EvaluationBody {
  saleNo: string
  evaluateContent: string
  productUserScore: number
  productLabels: string
  transportUserScore: number
  transportLabels: string
  afterUserScore: number
  afterLabels: string
}

/** `cateType` is 1 for the goods, 2 for the delivery, 3 for the after-sale service. */
export const getEvaluateLabel = () =>
  service.get<{ cateType: number; labels?: EvaluateLabel[] }[]>({
    url: '/pym-order-app/api/auth/after_sale/v3/evaluate_label',
    fallback: [],
  })

export const updateEvaluateSubmit = (data: EvaluationBody) =>
  service.postJson({ url: '/pym-order-app/api/auth/after_sale/evaluate_submit', data })
