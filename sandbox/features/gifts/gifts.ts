/*
 * Answers the calls about a user's won gifts: how many are unclaimed, a page of them by state, one
 * in detail, and the delivery terms for an address. A gift record carries its own content, which
 * is goods, a course or a friend's package, and describeContent looks up the matching texts and
 * pictures. The count and the list share one filter, and the list and the detail share one
 * description. The state is worked out from the call's time at each reading.
 */
import type { checkUserAddress, getGiftDetail, getUnreceive } from '@/service/gift'
import type { requestGiftList, UserGift } from '@/service/gift'
import { COURSE_PAY_TYPE, FROM_FRIEND, GIFT_STATE, GIFT_TYPE } from '@/service/gift-codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cursorPage } from '../../gateway/paging.ts'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { personOf } from '../account/neighbours.ts'
import { freeDeliveryType } from '../checkout/free-delivery.ts'
import { findItem } from '../checkout/items.ts'
import { boxOf } from './boxes.ts'
import { requireGift, requireGoodsGift } from './claim.ts'
import { findCourse } from './courses.ts'
import { requirePackage } from './package-book.ts'
import { giftNoOf, giftsOf, giftState } from './won-gifts.ts'
import type { GiftContent, WonGift } from './won-gifts.ts'

/**
 * The kind of content is told by which key is present. Whatever has neither skuId nor courseId is
 * taken for a friend's package, so a new kind needs its own branch before the last one.
 */
function describeContent(world: World, content: GiftContent) {
  if ('skuId' in content) {
    const { product, sku } = findItem(world, content.skuId, content.qty)
    return {
      giftType: GIFT_TYPE.GOODS,
      giftNum: content.qty,
      giftTitle: product.title,
      giftCover: sku.thumb,
      giftImage: sku.thumb,
      description: `<p>${product.sell}</p>`,
    }
  }
  if ('courseId' in content) {
    // A gift must name a course that is in the list; removing such a course makes this line throw.
    const { id, title, summary, pictures, sale } = findCourse(content.courseId)!
    // The first picture is the cover and the images are joined with commas. A course without
    // pictures has an undefined cover.
    return {
      giftType: GIFT_TYPE.COURSE,
      giftNum: 1,
      giftTypeBindId: id,
      payType: sale ? COURSE_PAY_TYPE.PAY_CODE : COURSE_PAY_TYPE.FREE,
      giftTitle: title,
      giftCover: pictures.map(picture)[0],
      giftImage: pictures.map(picture).join(),
      description: `<p>${summary}</p>`,
    }
  }
  // An unknown package number is refused here, and that refusal fails the whole page of gifts, not
  // just this row.
  const sent = requirePackage(world, content.giveGiftsNo)
  return {
    giftType: GIFT_TYPE.GOODS,
    giftNum: 1,
    actType: FROM_FRIEND,
    giftTitle: `${personOf(world, sent.uid).userName}送的${sent.isMysterious ? '神秘' : ''}礼包`,
    giftCover: boxOf(sent)?.imageUrl,
  }
}

function expireRemark({ isInvalid, sourceOrderNo, claim }: WonGift) {
  // A gift that came from no order has nothing to be cancelled, and a claimed one no longer needs
  // the warning, so both go without a remark.
  if (!sourceOrderNo || claim) return
  return `订单${sourceOrderNo}${isInvalid ? '已取消，礼品随之失效' : '取消后，礼品将失效'}`
}

/**
 * The content is spread first, so the gift's own fields win if a name occurs in both. The expiry
 * is given twice, as shop time and as the raw number. The fields taken from the claim stay
 * undefined until there is one.
 */
const describeGift = ({ world, now }: Call<unknown>, gift: WonGift): UserGift => ({
  ...describeContent(world, gift),
  id: gift.id,
  giftNo: giftNoOf(gift),
  receiveState: giftState(gift, now),
  allotTime: shopTime(gift.allotTime),
  receiveTime: gift.claim && shopTime(gift.claim.time),
  expireTime: shopTime(gift.expireTime),
  estimateExpireTime: gift.expireTime,
  expireRemark: expireRemark(gift),
  sourceOrderNo: gift.sourceOrderNo,
  orderNo: gift.claim?.orderNo,
})

/** The newest first. Invalidated gifts are listed with the expired ones. */
function giftsInState({ world, account, now }: Call<unknown>, wanted: number) {
  // A claimed gift ranks by its claim and the others by when they were allotted. One allotted on
  // Monday and claimed on Friday comes before one allotted on Thursday.
  const timeOf = ({ claim, allotTime }: WonGift) => claim?.time ?? allotTime
  // The filter makes a new array, so the sort does not reorder the stored gifts.
  return giftsOf(world, account.uid)
    .filter((gift) => {
      // Asking for EXPIRED finds both kinds, and asking for INVALID finds none.
      const state = giftState(gift, now)
      return (state === GIFT_STATE.INVALID ? GIFT_STATE.EXPIRED : state) === wanted
    })
    .sort((one, other) => timeOf(other) - timeOf(one))
}

export const endpoints: Endpoints = {
  'GET /pym-moments/api/auth/gift/unreceive': (call: Call): Answer<typeof getUnreceive> =>
    giftsInState(call, GIFT_STATE.UNCLAIMED).length,

  'POST /pym-moments/api/auth/gift/list'(call: Call): Answer<typeof requestGiftList> {
    // The state may arrive as text, hence the conversion; a missing one becomes NaN and gives an
    // empty list. The page is cut before the gifts are described, so contents are looked up just
    // for the rows sent.
    const page = cursorPage(giftsInState(call, Number(call.fields.state)), call.fields.pk)
    return { ...page, list: page.list.map((gift) => describeGift(call, gift)) }
  },

  'POST /pym-moments/api/auth/gift/detail': (
    call: Call<{ giftNo: string }>,
  ): Answer<typeof getGiftDetail> => describeGift(call, requireGift(call, call.fields.giftNo)),

  'POST /pym-moments/api/auth/gift/check_address'(
    call: Call<{ giftNo: string; addressId: string }>,
  ): Answer<typeof checkUserAddress> {
    const { giftNo, addressId } = call.fields
    return { freightType: freeDeliveryType(call, requireGoodsGift(call, giftNo).skuId, addressId) }
  },
}
