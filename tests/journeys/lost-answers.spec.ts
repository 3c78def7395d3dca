import { button, dialog, expect, field, test, topPage, typePassword } from './support'
import type { Page, Request } from './support'

type Action = (page: Page) => Promise<unknown>

interface Step {
  name: string
  /** The end of the path of the request that fails. */
  path: string
  address: string
  as?: number
  fillIn?: Action
  send: Action
  /** Only where the second attempt takes other taps than the first. */
  resend?: Action
  /** The page asks what is true, so it finds out about a lost answer without a third tap. */
  asks?: true
  ending: string
}

const cups = '/pages/order/confirm?isBuyNow=1&skuId=140701&nums=2'

const steps: Step[] = [
  {
    name: 'an order',
    path: '/order/trade/create',
    address: cups,
    async fillIn(page) {
      await topPage(page).getByText('文三路').tap()
      await topPage(page).getByText('青年路').tap()
      await expect(page).toHaveURL(/order\/confirm$/)
      await expect(topPage(page)).toContainText('青年路')
      await expect(button(page, '提交订单')).not.toHaveAttribute('aria-busy')
    },
    send: (page) => button(page, '提交订单').tap(),
    asks: true,
    ending: '订单已提交，请在订单列表查看',
  },
  {
    name: 'an exchange of points for goods',
    path: '/points_goods/exchange',
    address: '/pages/order/confirm?integralId=1',
    send: (page) => button(page, '提交订单').tap(),
    asks: true,
    ending: '兑换成功',
  },
  {
    name: 'an exchange of points for a coupon',
    path: '/points_goods/exchange',
    address: '/sp-marketing/integral/integralgood-detail?pointsGoodsId=4',
    async send(page) {
      await button(page, '立即兑换').tap()
      await dialog(page).getByRole('button', { name: '立即兑换' }).tap()
    },
    asks: true,
    ending: '兑换成功',
  },
  {
    name: 'the receipt of a gift',
    path: '/give/gifts/draw',
    address: '/sp-marketing/gift/receive?giveGiftsNo=G50000002',
    as: 6021,
    async send(page) {
      await button(page, '确认收礼').tap()
      await dialog(page).getByRole('button', { name: '确认收礼' }).tap()
    },
    asks: true,
    ending: '查看礼品',
  },
  {
    name: "the receipt of a friend's coupon",
    path: '/envelope/give/receive/new',
    address: '/sp-user/user/couponrecord?activecode=7c1e0b52a9d34f68&active=0&couponType=1',
    as: 6021,
    send: (page) => button(page, '立即领取').tap(),
    asks: true,
    ending: '返回首页',
  },
  {
    name: 'a draw',
    path: '/lottery/start',
    address: '/sp-user/user/trantabledraw?lotteryId=1',
    send: (page) => button(page, '立即抽奖').tap(),
    asks: true,
    ending: '已完成抽奖，请在抽奖记录中查看结果',
  },
  {
    name: 'a payment',
    path: '/trade/order/pay',
    address: cups,
    async fillIn(page) {
      await button(page, '提交订单').tap()
      await expect(page.getByText('满50元立减3元')).toBeVisible()
      await topPage(page).getByRole('radio', { name: '余额支付' }).tap()
      await button(page, '确认支付').tap()
    },
    send: (page) => typePassword(page, '602200'),
    async resend(page) {
      await button(page, '删除').tap()
      await typePassword(page, '0')
    },
    ending: '订单已完成支付',
  },
  {
    name: 'the cancellation of a paid order',
    path: '/trade/order/cancel',
    address: '/pages/order/detail?orderNo=Q60228999',
    async send(page) {
      await button(page, '取消订单').tap()
      await button(page, '不想买了').tap()
      await button(page, '确认取消').tap()
    },
    asks: true,
    ending: '删除订单',
  },
  {
    name: 'a receipt',
    path: '/submit_receiving',
    address: '/pages/order/detail?orderNo=Q60228996',
    fillIn: (page) => button(page, '确认收货').tap(),
    send: (page) => dialog(page).getByRole('button', { name: '确认收货' }).tap(),
    ending: '订单不在待收货状态',
  },
  {
    name: 'the return of one piece of three',
    path: '/after_sale/submit',
    address: '/sp-order/aftersale/apply?orderNo=Q60228996',
    async fillIn(page) {
      await button(page, /^我要退货退款/).tap()
      await button(page, /^减少/).tap()
      await button(page, /^减少/).tap()
      await button(page, /申请原因/).tap()
      await button(page, '尺码/款式不合适').tap()
      await field(page, '商品问题描述').fill('比想的小了一号')
    },
    send: (page) => button(page, '提交').tap(),
    ending: '该售后申请已提交，请在售后列表查看',
  },
]

/** The first request never reaches the back end, and the answer to the second never comes back. */
async function failTwice(page: Page, path: string) {
  const requests: Request[] = []
  const codes: number[] = []
  await page.route(`**${path}`, async (route) => {
    const attempt = requests.push(route.request())
    if (attempt === 1) return route.abort()
    const response = await route.fetch()
    codes.push((await response.json()).code)
    await (attempt === 2 ? route.abort() : route.fulfill({ response }))
  })
  return { requests, codes }
}

async function expectNetworkToast(page: Page) {
  const toast = page.getByText('当前网络不给力')
  await expect(toast).toBeVisible()
  await expect(toast).toBeHidden()
}

for (const step of steps) {
  const { name, path, address, as = 6022, fillIn, send, resend = send, asks, ending } = step
  test(`${name} is made once, after a failure and a lost answer`, async ({ page }) => {
    const { requests, codes } = await failTwice(page, path)
    await page.goto(`/?os=ios&as=${as}#${address}`)
    await fillIn?.(page)

    await send(page)
    await expectNetworkToast(page)
    expect(requests, 'nothing is repeated without a tap').toHaveLength(1)

    await resend(page)
    if (!asks) {
      await expectNetworkToast(page)
      await resend(page)
    }
    await expect(page.getByText(ending)).toBeVisible()
    const refusals = asks ? [] : [expect.not.closeTo(0)]
    expect(codes, 'only the second attempt went through').toEqual([0, ...refusals])
    const bodies = new Set(requests.map((request) => request.postData()))
    expect([...bodies], 'the form and its token were kept').toHaveLength(1)
  })
}
