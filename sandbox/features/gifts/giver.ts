/*
 * Serves the giver's side of gift packages: reading them, choosing box and texts, cancelling, and
 * seeing who has received. Calls that name a package pass through requireOwn, so a giver reaches
 * just their own. The two that change a package, settings and cancel, go through requireRunning as
 * well, which also wants it paid and not yet over. Lists and statistics count paid packages, while
 * the single-package reads accept unpaid ones too. Settings are written into the shared record, so
 * later descriptions show them.
 */
import { GIFT_PACKAGE_PAID, PACKAGE_STATE } from '@/service/gift-codes'
import type { cancelSengGift, getShareDes, getSpecifyUsers } from '@/service/give-gifts'
import type { queryCanCustomize, queryMySendGiftsDetail } from '@/service/give-gifts'
import type { queryMySendGiftsPage, queryMySendGiftsReceiveDetail } from '@/service/give-gifts'
import type { querySendGiftsDetail, sendGifts, SendSettings } from '@/service/give-gifts'
import type { giftStat } from '@/service/order'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { sum } from '../../money.ts'
import { personOf } from '../account/neighbours.ts'
import { boxOf } from './boxes.ts'
import { describeOrders, describePackage } from './describe-package.ts'
import { closePackage, packages, requirePackage } from './package-book.ts'
import { packageState, receivedShares } from './package.ts'

type PackageCall<Fields = unknown> = Call<Fields & { giveGiftsNo: string }>

const UNPAID = 1

/** 苏晴 has to choose among the ready-made texts. */
const canCustomize = ({ account }: Call<unknown>) => account.uid !== 6020

/**
 * payTime is unset until payment, so unpaid packages drop out. The order of the book is kept,
 * newest first, and the statistics rely on that for their picture.
 */
const paidPackages = ({ world, account }: Call<unknown>) =>
  packages(world).filter(({ uid, payTime }) => uid === account.uid && payTime)

function requireOwn({ world, account, fields }: PackageCall) {
  const sent = requirePackage(world, fields.giveGiftsNo)
  // Another giver's package gets the same refusal as a number that does not exist, so the answer
  // does not reveal that it exists.
  if (sent.uid !== account.uid) throw new Refusal('礼包不存在')
  return sent
}

function requireRunning(call: PackageCall) {
  const sent = requireOwn(call)
  // Payment is tested before the state, so an unpaid package is reported as unpaid and not as
  // ended.
  if (!sent.payTime) throw new Refusal('礼包尚未支付')
  if (packageState(sent) !== PACKAGE_STATE.RUNNING) throw new Refusal('礼包已结束')
  return sent
}

export const endpoints: Endpoints = {
  'GET /pym-moments/api/auth/give/gifts/detail': (
    call: PackageCall,
  ): Answer<typeof querySendGiftsDetail> => ({
    payState: requireOwn(call).payTime ? GIFT_PACKAGE_PAID : UNPAID,
  }),

  'GET /pym-moments/api/auth/my/give/gifts/detail': (
    call: PackageCall,
  ): Answer<typeof queryMySendGiftsDetail> => describePackage(call.world, requireOwn(call)),

  'POST /pym-moments/api/auth/my/give/gifts/page'(
    call: Call<Paging>,
  ): Answer<typeof queryMySendGiftsPage> {
    const { list, total } = pageOf(paidPackages(call), call.fields)
    return { list: list.map((sent) => describePackage(call.world, sent)), total }
  },

  'POST /pym-moments/api/auth/my/give/gifts/stat'(call: Call): Answer<typeof giftStat> {
    // The picture is that of the newest paid package. With no paid packages isShow is false and
    // the picture is undefined.
    const own = paidPackages(call)
    return {
      isShow: own.length > 0,
      giftsNum: sum(own, ({ shares }) => shares.length),
      receiveNum: sum(own, (sent) => receivedShares(sent).length),
      boxImageUrl: own[0] && boxOf(own[0])?.imageUrl,
    }
  },

  'GET /pym-moments/api/auth/give/gifts/is_customize': (
    call: Call,
  ): Answer<typeof queryCanCustomize> => canCustomize(call),

  'GET /pym-moments/api/auth/give/gifts/customize/share': (
    call: PackageCall,
  ): Answer<typeof getShareDes> => requireOwn(call).shareText ?? '',

  /** The share text is saved as it comes: having it reviewed is the app's task. */
  'POST /pym-moments/api/auth/give/gifts/settings'(
    call: Call<SendSettings>,
  ): Answer<typeof sendGifts> {
    const { boxId, blessingsId, customizeBlessings, customizeShare } = call.fields
    // Ownership, payment and state are settled before the fields are looked at, and nothing is
    // written until the last check has passed.
    const sent = requireRunning(call)
    const box = boxOf({ boxId })
    if (!box) throw new Refusal('请选择礼包主题')
    // Either custom text is enough for the refusal. An empty text counts as none, so a restricted
    // account can still send the fields blank.
    if ((customizeBlessings || customizeShare) && !canCustomize(call)) {
      throw new Refusal('暂不支持自定义文案')
    }
    // A custom blessing wins over a chosen one. The id is looked up within the chosen box alone,
    // so an id that belongs to another box finds nothing and is refused.
    const blessing =
      customizeBlessings || box.blessings.find(({ id }) => id === blessingsId)?.blessings
    if (!blessing) throw new Refusal('请选择祝福语')
    // The text of the blessing is stored, not its id. A missing share text is assigned as
    // undefined and so clears one saved earlier.
    Object.assign(sent, { boxId, blessing, shareText: customizeShare })
  },

  'POST /pym-moments/api/auth/my/give/gifts/cancel': (
    call: PackageCall,
  ): Answer<typeof cancelSengGift> => closePackage(call.world, requireRunning(call)),

  'POST /pym-moments/api/auth/my/give/gifts/receive/detail'(
    call: PackageCall<Paging>,
  ): Answer<typeof queryMySendGiftsReceiveDetail> {
    const { world, fields } = call
    const sent = requireOwn(call)
    // These figures describe the whole package, while the list below is one page of its receivers.
    // levelMode is passed on to the rows and not to the answer itself.
    const { giftsState, giftsNum, receiveNum, specifyUser, levelMode } = describePackage(
      world,
      sent,
    )
    // The page is cut first, so people and orders are looked up just for the shares on it.
    const list = pageOf(receivedShares(sent), fields).list.map((share) => ({
      ...personOf(world, share.uid),
      uid: share.uid,
      giftLevel: share.level,
      levelMode,
      orders: describeOrders(world, share),
    }))
    return { giftsState, giftsNum, receiveNum, specifyUser, list }
  },

  'POST /pym-moments/api/auth/give/gifts/specify/user/list'(
    call: PackageCall,
  ): Answer<typeof getSpecifyUsers> {
    const sent = requireOwn(call)
    // A package without named receivers gives an empty list. drawState is 1 for a person who has
    // received a share and 0 for one who has not.
    return (sent.namedUids ?? []).map((uid) => ({
      ...personOf(call.world, uid),
      uid,
      userId: String(uid),
      drawState: Number(receivedShares(sent).some((share) => share.uid === uid)),
    }))
  },
}
