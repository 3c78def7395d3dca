/*
 * Decides which popup a user sees on the home page or after a payment, and hands out the coupons
 * that some popups carry. The panel sets the home popup of a world, while the one after a payment
 * comes from the order's rewards. Receiving the coupons is recorded by uid, and this record both
 * hides the popup and refuses a second claim.
 */
import type { receivePopupCoupon } from '@/service/coupon'
import type { HomePopup, homePopupAction, PopupCoupon, requestPopups } from '@/service/home'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { html } from '../../html.ts'
import { pageLink, topicLink } from '../../links.ts'
import { yuan } from '../../money.ts'
import type { Section } from '../../panel/feature.ts'
import { picture } from '../../pictures.ts'
import { table } from '../../world.ts'
import { rewardsOf } from '../after-pay/rewards.ts'
import { grantCoupon } from '../coupons/book.ts'
import { COUPONS } from '../coupons/catalogue.ts'
import type { CouponTerms } from '../coupons/terms.ts'

/**
 * The gifts are the full coupon terms, needed for granting. Their readable form is in couponList.
 */
type Popup = HomePopup & { gifts?: CouponTerms[] }

/**
 * In hours, so 168.
 */
const aWeek = 7 * 24

const picturePopup = (id: number, topic: string, timeInterval: number): Popup => ({
  id,
  timeInterval,
  relevanceType: 1,
  image: picture(`banner-${topic}.webp`),
  jump: topicLink(topic),
  closeType: 0,
})

/**
 * A minimum spend of 0 gives the text for no threshold.
 */
const describeGift = ({ name, value, minimumSpend, days }: CouponTerms): PopupCoupon => ({
  couponName: name,
  num: 1,
  discountPrice: yuan(value),
  thresholdStr: minimumSpend ? `满${yuan(minimumSpend)}可用` : '无门槛',
  useEndTimeStr: `领取后${days}天内有效`,
})

/**
 * Both the count in the text and couponList come from the gifts, so they can't disagree with what
 * is granted.
 */
const couponPopup = (id: number, title: string, gifts: CouponTerms[], closeType = 0): Popup => ({
  id,
  timeInterval: 0,
  relevanceType: 2,
  copywritingOne: title,
  copywritingTwo: `送你${gifts.length}张优惠券`,
  couponList: gifts.map(describeGift),
  jump: pageLink('/sp-user/user/coupon'),
  closeType,
  gifts,
})

const { newcomer, bags, beauty, shoes, autumn } = COUPONS

/**
 * The popups are rebuilt at each call, so changing a result doesn't affect later ones. An
 * undefined or unknown id finds nothing.
 */
const findPopup = (id?: number) =>
  [
    picturePopup(1, 'member', aWeek),
    picturePopup(2, 'beauty', 0),
    couponPopup(3, '感谢你的信任', [autumn]),
    couponPopup(4, '下单有礼', [beauty, shoes]),
    couponPopup(5, '会员日加赠', [bags, beauty, shoes, newcomer], 1),
    couponPopup(6, '好久不见', [newcomer, autumn]),
  ].find((popup) => popup.id === id)

const homePopup = table('homePopup', () => ({ id: 1 }))

/** The ids of the popups whose coupons a user has received, by uid. */
const receivedPopups = table('receivedPopups', (): Record<number, number[]> => ({}))

/**
 * The assignment stores a new list in the world the first time, so a later push is kept.
 */
const receivedBy = ({ world, account }: Call) => (receivedPopups(world)[account.uid] ??= [])

export const popupSection: Section = {
  title: '首页弹窗',

  show: (world) => html`
    <p>登录后弹出：${findPopup(homePopup(world).id)?.gifts ? '送券，每人领一次' : '活动图片'}</p>
    <form action="/sandbox/set-home-popup">
      <button name="id" value="1">活动图片</button>
      <button name="id" value="6">送券</button>
    </form>
  `,

  calls: { 'set-home-popup': (world, { id }) => void (homePopup(world).id = Number(id)) },
}

export const endpoints: Endpoints = {
  /** Type 0 is the home page, 1 the page after a payment. */
  'POST /pym-moments/api/auth/pop/get'(call: Call): Answer<typeof requestPopups> {
    const { world, account, fields } = call
    // The rewards are looked up for the home page as well, though popupId is used just for the
    // other type.
    const { popupId } = rewardsOf(world, account.uid, fields.mainOrderNo)
    const popup = findPopup(fields.type === '0' ? homePopup(world).id : popupId)
    // A picture popup never gets into the received list, because receiving refuses popups without
    // gifts. It is therefore answered every time.
    if (!popup || receivedBy(call).includes(popup.id)) return []
    // The terms are blanked in a copy, and JSON leaves out undefined fields.
    const answer: Popup = { ...popup, gifts: undefined }
    return [answer]
  },

  'POST /pym-moments/api/auth/pop/coupon/receive'(call: Call): Answer<typeof receivePopupCoupon> {
    const popup = findPopup(Number(call.fields.id))
    // Both refusals come before any change, so a refused claim leaves no trace.
    if (!popup?.gifts) throw new Refusal('活动已结束')
    if (receivedBy(call).includes(popup.id)) throw new Refusal('您已领取过，请勿重复领取')
    // The popup is recorded once, whatever the number of its coupons. For popup 6 that means one
    // id and two coupons.
    receivedBy(call).push(popup.id)
    for (const terms of popup.gifts) grantCoupon(call.world, call.account.uid, terms)
    return `已领取${popup.gifts.length}张优惠券`
  },

  'POST /pym-moments/api/auth/pop/click': (): Answer<typeof homePopupAction> => null,

  'POST /pym-moments/api/auth/pop/close': (): Answer<typeof homePopupAction> => null,
}
