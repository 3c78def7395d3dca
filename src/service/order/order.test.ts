/*
 * Runs the order list and the counts against a stubbed `service.get`, comparing both the request
 * that goes out and the completed answer.
 */
import { expect, test, vi } from 'vitest'
import { service } from '@/framework'
import { getOrderCounts, getOrderList } from '.'

const get = vi.spyOn(service, 'get')

test.each([
  [undefined, ''],
  [0, 0],
  [10, '10,11'],
  [20, 20],
  [30, '30,200'],
])('orders of the state %s are requested as "%s"', async (state, sc) => {
  const line = { productImg: '/a.png', productName: '发圈', productOrgAmt: 75, qty: 3 }
  get.mockResolvedValueOnce({ list: [{ products: [line] }], have: false })
  const { list } = await getOrderList('', state)
  expect(get.mock.lastCall![0].data).toEqual({ pk: '', kw: '', sc })
  expect(list[0]!.products).toEqual([{ ...line, image: '/a.png', title: '发圈', price: 25 }])
})

// The page's `list` is mapped without a fallback, so a missing one rejects rather than passing for
// an empty page.
test('an answer without a list is a failure', async () => {
  get.mockResolvedValueOnce({})
  await expect(getOrderList()).rejects.toThrow()
})

// State 10 takes in 11 even when it has no entry itself, while empty and null answers gain no zero
// entry.
test.each([
  [
    { 10: { count: '2' }, 11: { count: 3 } },
    { 10: { count: 5 }, 11: { count: 3 } },
  ],
  [{ 11: { count: 3 } }, { 10: { count: 3 }, 11: { count: 3 } }],
  [{ 0: { count: 1 } }, { 0: { count: 1 }, 10: { count: 0 } }],
  [{}, {}],
  [null, null],
])('the counts %o', async (answer, counts) => {
  get.mockResolvedValueOnce(answer)
  expect(await getOrderCounts()).toEqual(counts)
})
