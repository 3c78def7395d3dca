import { expect, test, vi } from 'vitest'
import { answer, holdAnswer, openPage, tap, texts } from '@tests/support'
import HelpPage from '../customer-qa.vue'

test("an earlier type's questions don't replace those of the chosen one", async () => {
  const types = ['订单', '物流'].map((typeName, index) => ({ id: index + 1, typeName }))
  answer('/question/type/list', types)
  const release = holdAnswer('/question/list')
  await openPage(HelpPage)
  answer('/question/list', [{ id: 2, questionTitle: '何时发货' }])
  await tap('物流')
  await release([{ id: 1, questionTitle: '如何取消' }])
  expect(texts('.question-list button')).toEqual(['何时发货'])
})

test('the subject of the query goes on to customer service', async () => {
  const goodsAttr = '黑&白 100%'
  const query = `orderNo=Q1&goodsAttr=${encodeURIComponent(goodsAttr)}`
  const page = await openPage(HelpPage, `/sp-user/user/customer-qa?${query}`)
  const $cs = vi.fn()
  Object.assign(page, { $cs })
  await tap('在线客服')
  expect($cs.mock.calls).toEqual([[{ orderNo: 'Q1', goodsAttr }]])
})
