/*
 * Takes return requests through each way of sending goods back: a courier, a courier shared with
 * another request, and a parcel sent by the customer. The helpers follow the order of the screens:
 * `chooseReturnMethod` leads to the form, and `bookCourier` fills it by way of `chooseWindow` and
 * submits it. What the shop and the courier do is played through the sandbox, either in its panel
 * or by `callSandbox`. The tests name fixed request numbers, so they depend on the sandbox's data.
 */
import {
  button,
  callSandbox,
  dialog,
  expect,
  field,
  openPanel,
  test,
  topPage,
  typePassword,
} from './support'
import type { Page } from './support'

const photo = 'sandbox/pictures/picture/after-pay/member.webp'

async function addPhoto(page: Page) {
  const chooser = page.waitForEvent('filechooser')
  await button(page, '添加图片').first().tap()
  await (await chooser).setFiles(photo)
  // Waits for the preview, so that the form isn't submitted before the photo is in it.
  await expect(topPage(page).locator('.qov-upload img')).toBeVisible()
}

async function chooseReturnMethod(page: Page, method: string) {
  await button(page, '我要寄件').tap()
  await page.getByText(method, { exact: true }).tap()
  await button(page, '确定').tap()
}

async function chooseWindow(page: Page) {
  await page.getByText('点击选择快递员上门时间').tap()
  // The day after tomorrow keeps the morning window in the future at whatever hour the test runs.
  await page.getByRole('tab', { name: '后天' }).tap()
  await page.getByRole('radio', { name: '09:00~11:00' }).tap()
}

/**
 * The submit button has another label when the parcel joins an existing pickup, so that caller
 * passes 合并寄回.
 */
async function bookCourier(page: Page, submit = '立即寄回') {
  await chooseWindow(page)
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).tap()
  await button(page, submit).tap()
  await expect(topPage(page)).toContainText('正在分配快递员上门')
}

test('shares a courier, leaves the parcel, joins it again and pays the freight', async ({
  page,
}) => {
  await page.goto('/?os=ios&as=6020#/sp-order/aftersale/detail?saleNo=S70000002')
  await chooseReturnMethod(page, '普通上门取件')
  await bookCourier(page)

  // The booking is given up so that the same request can be booked a second time, now with the
  // offer to join the other goods.
  await button(page, '取消寄件').tap()
  await button(page, '确定取消').tap()
  await chooseReturnMethod(page, '普通上门取件')
  await expect(page.getByText('您有2个商品已申请上门取件')).toBeVisible()
  await button(page, '合并寄件').tap()
  await bookCourier(page, '合并寄回')

  const panel = await openPanel(page)
  // The steps build on each other: a courier is assigned, the parcel is picked up, and weighing it
  // makes the freight due.
  for (const name of ['分配快递员', '上门取件', '称重结算']) await button(panel, name).click()
  await expect(panel.getByText('运费待支付')).toBeVisible()
  // A tab in the background draws one frame a second, and every tap waits for three.
  await page.bringToFront()
  await page.goto('/?os=ios&as=6020#/sp-order/pickup/detail?pickNo=P50000005')
  // The cashier pays only after its discounts have come, and shows none for so small an amount.
  const discounts = page.waitForResponse(/channel\/discount/)
  await button(page, '立即支付').tap()
  // `waitForResponse` resolves before the body has necessarily arrived; `finished` waits for the
  // rest.
  await (await discounts).finished()
  await button(page, '确认支付').tap()
  await typePassword(page, '602000')
  await expect(topPage(page)).toContainText('支付成功')
  // The panel is still open in its own tab and must have noticed the payment made in this one.
  await expect(panel.getByText('运费待支付')).toHaveCount(0)
})

test('the pickup detail below a changed booking cannot cancel another request', async ({
  page,
}) => {
  await page.goto('/?os=ios&as=6020#/sp-order/aftersale/detail?saleNo=S70000002')
  await chooseReturnMethod(page, '普通上门取件')
  await bookCourier(page)
  await button(page, '修改寄件信息').tap()
  await chooseWindow(page)
  await button(page, '合并寄回').tap()

  await button(page, '取消寄件').tap()
  await button(page, '确定取消').tap()
  // Waiting for this button first matters: the count of 0 below would also hold on a page that
  // hasn't been drawn yet.
  await expect(button(page, '重新提交')).toBeVisible()
  await expect(button(page, '取消寄件')).toHaveCount(0)
})

test('reports a parcel with a scanned waybill', async ({ page }) => {
  await page.goto('/?os=ios&as=6020#/sp-order/aftersale/detail?saleNo=S70000001')
  await chooseReturnMethod(page, '自行寄回')
  await page.getByText('请选择物流公司').tap()
  await button(page, '青鸟速运').tap()
  await button(page, '扫码').tap()
  await button(page, '识别').tap()
  // Nothing has been typed into this field; the number comes from the scan.
  await expect(field(page, '请填写物流单号')).toHaveValue('QN1402885566017')
  await addPhoto(page)
  await button(page, '确定').tap()
  await field(page, '请填写支付宝账号绑定的姓名').fill('苏晴')
  await field(page, '请填写提现的支付宝账号').fill('10000006020')
  await dialog(page).getByRole('button', { name: '确定' }).tap()
  await expect(topPage(page)).toContainText('待商家收货')
})

test('returns goods with a photo, books a courier and finds the refund in the wallet', async ({
  page,
}) => {
  // The request is created further down, yet its number is fixed here, so the sandbox has to hand
  // out exactly this one. The same goes for pickup P50000005.
  const saleNo = 'S80000025'
  await page.goto('/?os=ios&as=6022#/sp-order/aftersale/apply?orderNo=Q60228996')
  await button(page, /^我要退货退款/).tap()
  await button(page, /申请原因/).tap()
  await button(page, '做工问题').tap()
  await field(page, '商品问题描述').fill('接缝处开线了')
  await addPhoto(page)
  await button(page, '提交').tap()
  await expect(page.getByText('提交成功')).toBeVisible()

  // The shop must accept the request before the record offers 去寄回.
  await callSandbox(page, 'accept-sale', { saleNo })
  await button(page, '查看记录').tap()
  await button(page, '去寄回').tap()
  await button(page, '确定').tap()
  await bookCourier(page)

  // Pickup, receipt and completion follow each other as they would for a real parcel, and the
  // wallet is opened only after the last.
  await callSandbox(page, 'move-pickup', { pickNo: 'P50000005', step: 'pickUp' })
  await callSandbox(page, 'receive-return', { saleNo })
  await callSandbox(page, 'complete-sale', { saleNo })
  await page.goto('/?os=ios&as=6022#/sp-user/wallet/index')
  await topPage(page).locator('.wallet-entry-row').first().tap()
  await expect(topPage(page)).toContainText('退款成功')
  await expect(topPage(page)).toContainText('Q60228996')
})
