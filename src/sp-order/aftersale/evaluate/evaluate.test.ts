/*
 * Tests the rating rules directly and the evaluation page through taps. open serves the request
 * and the labels for each dimension, so the flows can run from choosing stars to the list that
 * opens after sending.
 */
import { addresses, answer, button, logIn, openPage } from '@tests/support'
import { sentData, settle, tap, text, toast } from '@tests/support'
import { expect, it } from 'vitest'
import Evaluate from '../evaluate.vue'
import { dimensions, problemOf } from './ratings'

const good = { score: 3, label: '好' }

function open(fields: object = {}) {
  logIn()
  answer('/after_sale/detail', { saleNo: 'S1', details: [], ...fields })
  const labelsOf = (cateType: number) =>
    [2, 3].map((userScore) => ({ id: userScore, userScore, content: `标签${cateType}` }))
  // Each dimension offers the same label text for 2 and for 3 stars, so a label that vanishes on a
  // change of score was cleared and not merely renamed.
  answer(
    '/evaluate_label',
    [1, 2, 3].map((cateType) => ({ cateType, labels: labelsOf(cateType) })),
  )
  return openPage(Evaluate, '/sp-order/aftersale/evaluate?saleNo=S1')
}

it.each([
  [{ score: 0, label: '' }, '', '请评价'],
  [{ score: 2, label: '慢' }, '', '亲，烦请您留下宝贵建议，帮助我们改善哦~'],
  [{ score: 3, label: '其他' }, '', '亲，烦请您留下宝贵建议，帮助我们改善哦~'],
  [{ score: 2, label: '慢' }, '等了三天', undefined],
])('checks %o with the text "%s"', (after, written, problem) => {
  expect(problemOf({ product: good, transport: good, after }, written)).toBe(problem)
})

it('forgets a label with its score, and sends the rating once', async () => {
  await open()
  for (const { title, cateType } of dimensions) {
    // Only the first dimension starts with 2 stars, which leaves room to raise it to 3 below.
    await tap(`${title}${cateType === 1 ? 2 : 3}星`)
    await tap(`标签${cateType}`)
  }
  // The change from 2 to 3 stars drops the label chosen before, hence the request for a label.
  await tap('收到商品情况3星')
  await tap('提交')
  expect(toast()).toBe('请选择订单评价标签')

  await tap('标签1')
  await settle(1000)
  await tap('提交')
  await tap('提交')
  await settle(500)
  // Two taps in a row yield a single body.
  expect(sentData('/evaluate_submit')).toMatchObject([
    { productUserScore: 3, productLabels: '标签1', transportLabels: '标签2', afterLabels: '标签3' },
  ])
  expect(addresses()).toEqual(['/pages/order/list?state=80'])
})

it('shows an earlier rating without the button', async () => {
  await open({ isEvaluate: 1, userEvaluate: { afterUserScore: 2, afterlabels: '标签3' } })
  const pressed = ['售后服务情况2星', '售后服务情况3星', '标签3'].map((name) =>
    button(name)!.getAttribute('aria-pressed'),
  )
  expect(pressed).toEqual(['true', 'false', 'true'])
  expect(text()).not.toContain('提交')
})
