/*
 * Opens the goods page against stubbed answers and checks what the special style, sent as JSON
 * text inside the `/detail` answer, does to it. The style sets the background and names the
 * activity whose goods are listed; without an activity the page shows a toast and no goods. The
 * tests go through `open`, which registers the lasting answers, opens the page and returns a
 * snapshot of what it shows. A one-time failure has to be queued before that call, because the
 * page requests its data while it opens.
 */
import { expect, test, vi } from 'vitest'
import {
  answer,
  answerOnce,
  elements,
  networkError,
  openPage,
  tap,
  text,
  toast,
} from '@tests/support'
import SkuList from '../sku-list.vue'

const skuList = '/pages/product/sku-list'

async function open(specialStyle?: string) {
  answer('/detail', { goodsId: 5, title: '帽子馆', specialStyle })
  answer(/goods_list/, [{ id: 7, title: '草帽', price: 139 }])
  const page = await openPage(SkuList, `${skuList}?id=5`)
  const { style } = page.$el as HTMLElement
  // A plain colour is no valid image and a gradient is no valid colour, so whichever of the two is
  // set is the one given in `bgColor`.
  return {
    background: style.backgroundImage || style.backgroundColor,
    goods: elements('.goods-item').length,
    toast: toast(),
    card: page.$shareData.miniPath,
  }
}

const gradient = 'linear-gradient(red, blue)'
const card = `${skuList}?uid=0&needLogin=1&id=5`

// `toMatchObject` compares just the keys that a row lists, so the rows with a toast say nothing
// about the card. The `undefined` row leaves `specialStyle` out altogether.
test.each([
  [
    { bgColor: 'red', activityId: 3 },
    { background: 'red', goods: 1, card },
  ],
  [
    { bgColor: gradient, activityId: 3 },
    { background: gradient, goods: 1, card },
  ],
  [{ activityId: 3 }, { background: '', goods: 1, card }],
  [{ bgColor: 'red' }, { background: 'red', goods: 0, toast: '请配置活动ID' }],
  [undefined, { background: '', goods: 0, toast: '请配置活动ID' }],
])('the special style %j', async (style, shown) => {
  expect(await open(style && JSON.stringify(style))).toMatchObject(shown)
})

test('an unreadable style leaves the default page', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect(await open('{')).toMatchObject({ goods: 0, toast: undefined })
  expect(text()).toContain('帽子馆')
})

// Either request may be the one that fails. The error is used up on opening, so the retry gets the
// answer that `open` registered.
test.each(['/detail', /goods_list/])('a failure of %s can be retried', async (route) => {
  answerOnce(route, networkError)
  expect(await open('{"activityId":3}')).toMatchObject({ goods: 0 })
  await tap(/点击重新加载/)
  expect(elements('.goods-item')).toHaveLength(1)
})
