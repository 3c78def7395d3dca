/*
 * Offers links to the payment success page in its different states, and a panel section with the
 * delivery wishes submitted there. The links combine a real paid order of one sample user with the
 * made-up order numbers of the sample rewards, so every state can be opened without paying.
 */
import { html } from '../../html.ts'
import { yuan } from '../../money.ts'
import type { Feature, PageLink, Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import type { World } from '../../world.ts'
import { ordersOf } from '../orders/book.ts'
import { deliveryWishes } from './after-pay.ts'
import { sampleRewards } from './rewards.ts'

const wishesSection: Section = {
  title: '团购的发货要求',

  // Reads the table each time it is shown, so new wishes appear; the last argument is the text for
  // an empty list.
  show: (world) =>
    showList(
      Object.values(deliveryWishes(world)).map(
        ({ orderNo, hopeReceiveDate, needHomeDelivery, deliveryDemand }) => html`
          <li>
            <small
              >${orderNo} · ${hopeReceiveDate ?? '日期不限'} ·
              ${needHomeDelivery ? '送货上门' : '不用上门'}</small
            >
            ${deliveryDemand}
          </li>
        `,
      ),
      '团购订单支付后提交的发货要求会出现在这里。',
    ),
}

function successLinks(world: World): PageLink[] {
  // User 6022 must have at least one paid order, or the destructuring throws and the page list
  // can't be built.
  const { mainOrderNo, orderNo, total } = ordersOf(world, 6022).find(({ payTime }) => payTime)!
  // The total is converted to yuan with two decimals, so 89090 cents would read 890.90.
  const paid = `mainOrderNo=${mainOrderNo}&orderNo=${orderNo}&totalAmt=${yuan(total).toFixed(2)}`
  // The final map opens all of them as 6022, the owner of the order above.
  return [
    { label: '余额支付', query: `${paid}&hasMultGoodsList=0` },
    { label: '帮好友付款', query: `${paid}&friend=1` },
    { label: '积分支付', query: 'totalAmt=0&totalPoints=1290&pointsDeductionType=1' },
    { label: '领取礼品', query: 'gift=1' },
    { label: '积分兑换', query: 'integral=1' },
    ...Object.entries(sampleRewards).map(([number, { label }]) => ({
      label,
      query: `mainOrderNo=${number}&totalAmt=890.90`,
    })),
  ].map((link) => ({ ...link, as: 6022 }))
}

export const feature: Feature = {
  title: '支付之后',
  sections: { 'delivery-wishes': wishesSection },
  pages: (world) => [
    { title: '支付成功', route: '/pages/order/success', links: successLinks(world) },
  ],
}
