import {
  answer,
  button,
  element,
  logIn,
  openPage,
  sentData,
  settle,
  tap,
  text,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import Video from './video.vue'
import { timeText } from './video/feed'

const open = (query: string) => openPage(Video, `/sp-marketing/goods/video?${query}`)
const currentSlide = () => text('.qov-vertical-swiper-slides > :not([inert])')

beforeEach(() => {
  answer('/goods_list', [
    { id: 1, title: '杯子', image: 'cup.png', status: 30, goodsAttr: 0, sales: 5 },
    { id: 2, title: '围巾', status: 20, goodsAttr: 0, sales: 6 },
    { id: 3, title: '手表', status: 30, goodsAttr: 1, sales: 7 },
  ])
})

test.each([
  ['2', '手表', 2, false],
  ['1', '围巾', 1, false],
  ['3', '杯子', 0, true],
  ['-1', '杯子', 0, true],
  ['x', '杯子', 0, true],
])('idx=%s shows and shares %s', async (idx, title, index, showsSales) => {
  const page = await open(`activityId=7&idx=${idx}`)
  expect(currentSlide()).toContain(title)
  expect(currentSlide()!.includes('已售')).toBe(showsSales)
  expect(page.$shareData.miniPath).toContain(`/video?activityId=7&idx=${index}`)
})

test('a product leads to the goods of its activity', async () => {
  answer('/seckill_goods/detail', { goodsId: 5, title: '放映厅', specialStyle: '{"activityId":9}' })
  await open('id=5')
  expect(String(sentData('/goods_list')[0]!.seckillId)).toBe('9')
})

test('goods with a single picture can be shared as a poster', async () => {
  logIn({ userPhoto: 'me.png' })
  await open('activityId=7')
  await tap(element('.qov-vertical-swiper-slides > :not([inert]) [aria-label=分享]'))
  await tap('生成分享海报')
  expect(sentData('/get_wx_qr_code')).toMatchObject([{ scene: 'pid=1,uid=7' }])
})

test('the swipe hint shows once, for five seconds', async () => {
  const hint = () => button('上下滑动查看更多内容哦')
  await open('activityId=7')
  await settle(4000)
  expect(hint()).toBeDefined()
  await settle(1000)
  expect(hint()).toBeUndefined()
  await open('activityId=8')
  expect(hint()).toBeUndefined()
})

test('a time drops its hours and fractions', () => {
  expect(timeText(3725.9)).toBe('02:05')
})
