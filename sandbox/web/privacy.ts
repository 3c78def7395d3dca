/*
 * Holds two privacy lists as rows of text and turns each into a page. `list` returns a function,
 * so a page is built when it is requested, and the keys are paths that the site's route table
 * takes over unchanged.
 */
import { html } from '../html.ts'
import { webPage } from './page.ts'

/** A page that lists items with their purposes. */
const list = (title: string, rows: [string, string][]) => () =>
  webPage(
    title,
    html`<h1>${title}</h1>
      ${rows.map(
        ([name, purpose]) =>
          html`<section>
            <b>${name}</b>
            <p>${purpose}</p>
          </section>`,
      )}`,
  )

export const privacyPages = {
  '/zhuanti/privacy/qov-user/': list('个人信息收集清单', [
    ['手机号', '注册、登录和安全验证'],
    ['昵称、头像', '展示个人主页和评价'],
    ['收货地址', '配送商品和上门取件'],
    ['订单与支付记录', '完成交易和售后服务'],
    ['您上传的图片和视频', '处理反馈、售后和评价'],
    ['设备信息与日志', '保障账号安全和排查故障'],
  ]),
  '/zhuanti/privacy/qov-sdk/': list('第三方信息共享清单', [
    ['支付服务', '共享订单号和金额，用于付款'],
    ['物流服务', '共享收件人、电话和地址，用于配送'],
    ['消息推送服务', '共享设备标识，用于发送通知'],
    ['云存储服务', '保存您上传的图片和视频'],
  ]),
}
