/*
 * Checks that an action is carried out once even if the answer to its request gets lost. A table
 * describes the actions, and a loop at the end makes a test of each: it sets up the loss, opens
 * the address, fills in, sends, perhaps sends again, and compares the screen with the truth. The
 * recorded requests and result codes then show what the back end was asked and what it did.
 */
import { button, callSandbox, dialog, expect, field, test, topPage, typePassword } from './support'
import type { Page } from './support'

type Action = (page: Page) => Promise<unknown>

/**
 * The actions run in the order fillIn, send, resend. With records, the test leaves the page
 * through the button of that name in the dialog about the missing answer, and looks for the ending
 * there. Without it, the ending must appear with no further tap.
 */
interface Step {
  name: string
  /** The end of the path of the request whose first answer is lost. */
  path: string
  /**
   * The part behind the hash. The user and the system are put before it.
   */
  address: string
  /**
   * The user who is logged in, 6022 if left out.
   */
  as?: number
  /**
   * Brings the page to where one more action sends the request. The loss is already set up by
   * then, so nothing here may send a request to the step's path.
   */
  fillIn?: Action
  send: Action
  /** The second tap, where the page still takes one. The back end refuses what it brings. */
  resend?: Action
  /** What the page can't show lies behind the button with this name. */
  records?: string
  /** What the screen says in the end: the truth. */
  ending: string | RegExp
}

const cups = '/pages/order/confirm?isBuyNow=1&skuId=140701&nums=2'

const submitOrder: Action = (page) => button(page, '提交订单').tap()

const steps: Step[] = [
  {
    name: 'an order',
    path: '/order/trade/create',
    address: '/pages/order/confirm?isBuyNow=1&skuId=140702&nums=1',
    async fillIn(page) {
      await topPage(page).getByText('文三路').tap()
      await topPage(page).getByText('青年路').tap()
      await expect(page).toHaveURL(/order\/confirm$/)
      await expect(topPage(page)).toContainText('青年路')
      // After the change of address the button may be busy for a while, and the order is sent when
      // it no longer is.
      await expect(button(page, '提交订单')).not.toHaveAttribute('aria-busy')
    },
    send: submitOrder,
    resend: submitOrder,
    records: '订单列表',
    ending: '两套',
  },
  {
    name: 'an exchange of points for goods',
    path: '/points_goods/exchange',
    address: '/pages/order/confirm?integralId=1',
    send: submitOrder,
    records: '订单列表',
    ending: '手作陶瓷拿铁杯碟',
  },
  {
    name: 'an exchange of points for a coupon',
    path: '/points_goods/exchange',
    address: '/sp-marketing/integral/integralgood-detail?pointsGoodsId=4',
    async send(page) {
      await button(page, '立即兑换').tap()
      // The dialog's button has the same name as the one on the page, so the search is limited to
      // the dialog.
      await dialog(page).getByRole('button', { name: '立即兑换' }).tap()
    },
    records: '积分明细',
    ending: /^兑换满/,
  },
  {
    name: 'an exchange of points for a chance to draw',
    path: '/lottery/point_exchange',
    address: '/sp-user/user/trantabledraw?lotteryId=1',
    async send(page) {
      await button(page, '获得更多抽奖机会').tap()
      await button(page, '兑换0/3').tap()
      await button(page, '确认兑换').tap()
    },
    ending: '剩余 4 次',
  },
  {
    name: 'a draw',
    path: '/lottery/start',
    address: '/sp-user/user/trantabledraw?lotteryId=1',
    as: 6021,
    // Settles the award beforehand, since the ending names it and chance would decide otherwise.
    fillIn: (page) => callSandbox(page, 'fix-next-draw', { lotteryId: 1, awardId: 1 }),
    send: (page) => button(page, '立即抽奖').tap(),
    records: '抽奖记录',
    ending: '玫瑰淡香水',
  },
  {
    name: 'an addition to the cart',
    path: '/shopping_cart/add',
    address: '/pages/product/detail?productId=1407',
    as: 6021,
    async fillIn(page) {
      await button(page, '加入购物车').tap()
      await dialog(page).getByText('两套').tap()
    },
    send: (page) => button(page, '加购物车').tap(),
    records: '购物车',
    ending: '两套',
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
    ending: '查看礼品',
  },
  {
    name: "the receipt of a friend's coupon",
    path: '/envelope/give/receive/new',
    address: '/sp-user/user/couponrecord?activecode=7c1e0b52a9d34f68&active=0&couponType=1',
    as: 6021,
    send: (page) => button(page, '立即领取').tap(),
    ending: '返回首页',
  },
  {
    name: 'a payment',
    path: '/trade/order/pay',
    address: cups,
    // Places an order first and goes on from its cashier to the password, whose last digit then
    // sends the payment.
    async fillIn(page) {
      await submitOrder(page)
      await expect(page.getByText('满50元立减3元')).toBeVisible()
      await topPage(page).getByRole('radio', { name: '余额支付' }).tap()
      await button(page, '确认支付').tap()
    },
    send: (page) => typePassword(page, '602200'),
    // Removes the last digit and types it again: 60220 becomes 602200, the same password, and its
    // completion sends the request a second time.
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
    ending: '删除订单',
  },
  {
    name: 'a receipt',
    path: '/submit_receiving',
    address: '/pages/order/detail?orderNo=Q60228996',
    fillIn: (page) => button(page, '确认收货').tap(),
    send: (page) => dialog(page).getByRole('button', { name: '确认收货' }).tap(),
    ending: '感谢您在QOV购物',
  },
  {
    name: 'the return of one piece of three',
    path: '/after_sale/submit',
    address: '/sp-order/aftersale/apply?orderNo=Q60228996',
    async fillIn(page) {
      await button(page, /^我要退货退款/).tap()
      // Two taps bring the number from three pieces down to one.
      await button(page, /^减少/).tap()
      await button(page, /^减少/).tap()
      await button(page, /申请原因/).tap()
      await button(page, '尺码/款式不合适').tap()
      await field(page, '商品问题描述').fill('比想的小了一号')
    },
    send: (page) => button(page, '提交').tap(),
    records: '售后列表',
    ending: '退货退款-待商家处理',
  },
  {
    name: 'a courier booking',
    path: '/pickup/reserve',
    address: '/sp-order/pickup/index?orderNo=Q60209000&saleNo=S70000001&pickChannel=KDN',
    as: 6020,
    async fillIn(page) {
      await page.getByText('点击选择快递员上门时间').tap()
      await page.getByRole('tab', { name: '后天' }).tap()
      await page.getByRole('radio', { name: '09:00~11:00' }).tap()
      await page.getByRole('checkbox', { name: '我已阅读并同意' }).tap()
    },
    send: (page) => button(page, '立即寄回').tap(),
    ending: '正在分配快递员上门',
  },
  {
    name: 'the opening of password-free pay',
    path: '/set_free_pay',
    address: '/sp-user/user/safe',
    async fillIn(page) {
      await topPage(page).getByRole('switch', { name: '余额免密支付' }).tap()
      await dialog(page).getByRole('checkbox').tap()
      await button(page, '确认开通余额免密支付').tap()
    },
    // As with the payment, the complete password sends the request.
    send: (page) => typePassword(page, '602200'),
    ending: '余额免密支付（已开启）',
  },
  {
    name: 'the cancellation of a gift package',
    path: '/my/give/gifts/cancel*',
    address: '/sp-marketing/gift/detail?giveGiftsNo=G50000002',
    async send(page) {
      await button(page, '取消送礼').tap()
      await button(page, '确认取消').tap()
    },
    ending: '未领取礼包已退款',
  },
  {
    name: 'the following of a column',
    path: '/columns/user/likes',
    address: '/sp-user/circle/second-index?columnId=11&type=1',
    send: (page) => button(page, '关注栏目').tap(),
    ending: '已关注',
  },
]

/** Resolves with what is sent, and with the back end's result codes. */
async function loseFirstAnswer(page: Page, path: string) {
  // The caller gets these arrays while they are still empty, and they fill as requests pass. Read
  // them after the last action.
  const bodies: (string | null)[] = []
  const codes: number[] = []
  // The pattern has to match the whole address, so a path must be its end. The gift package's
  // cancellation ends in a star to allow for more behind it.
  await page.route(`**${path}`, async (route) => {
    // push returns the new length, so 1 marks the first request. It runs before the first await,
    // so two requests at the same time can't both count as the first.
    const isFirst = bodies.push(route.request().postData()) === 1
    // The back end carries out the request here, and afterwards the first answer is thrown away.
    // Aborting without this call would lose the request itself, which is another case.
    const response = await route.fetch()
    codes.push((await response.json()).code)
    await (isFirst ? route.abort() : route.fulfill({ response }))
  })
  return { bodies, codes }
}

for (const step of steps) {
  const { name, path, address, as = 6022, fillIn, send, resend, records, ending } = step
  test(`${name} is made once, and the screen tells the truth`, async ({ page }) => {
    // Must come before the page is opened, so that no matching request slips past.
    const { bodies, codes } = await loseFirstAnswer(page, path)
    const doubt = page.getByRole('alertdialog').filter({ hasText: '没有收到' })
    await page.goto(`/?os=ios&as=${as}#${address}`)
    await fillIn?.(page)
    await send(page)

    if (resend) {
      await expect(page.getByText('当前网络不给力')).toBeVisible()
      // Where the page offers the records, its dialog has to be closed before the button below can
      // be tapped again.
      if (records) await doubt.getByRole('button', { name: '取消' }).tap()
      // Waits for the first message to go before the second attempt starts.
      await expect(page.getByText('当前网络不给力')).toBeHidden()
      await resend(page)
    }
    if (records) await doubt.getByRole('button', { name: records }).tap()
    // The records open as a page of their own, while the page below may hold the same words, so
    // the search is limited to the top one. Other endings may stand in a dialog.
    await expect((records ? topPage(page) : page).getByText(ending)).toBeVisible()
    // Code 0 means that it went through. After a second attempt [0, 0] would mean a double action
    // and fails. The lengths count too: a request that the page repeats by itself fails as well.
    expect(codes, 'only the first request went through').toEqual(
      resend ? [0, expect.not.closeTo(0)] : [0],
    )
    // Two equal bodies make a set of one. A new token or a changed field in the second request
    // would make it two.
    expect(new Set(bodies).size, 'the form and its token were kept').toBe(1)
  })
}
