/*
 * Maps the key of a link to what `jump` does with it. A page target supplies an address, a query
 * and whether a login is needed, and `jump` assembles these and opens the page. Other targets act
 * by themselves or return a further link, as `product` does once it has loaded the product. The
 * helpers above the table build addresses and queries from the link's value.
 */
import { $formatQuery, $isQovHtml, $toast } from '@/framework/utils/common'
import { getLiveRoomId } from '@/service/home/live'
import type { UserInfo } from '@/service/user/app'
import { $openMiniProgram, currentConfig } from '../common'
import type { LinkTarget, LinkValue } from './link'
import { appPage, productLink } from './product-link'

/** The page or component on which the link was tapped. */
export interface Caller {
  /**
   * Null when there is no user; the game's address is then built without their details.
   */
  myUserInfo: UserInfo | null
}

interface PageTarget {
  /**
   * A function takes the address from the link itself, as `route` does.
   */
  page: string | ((value: LinkValue) => string)
  /** Builds the page's query; without it, the link's whole value is the query. */
  query?(value: LinkValue): object | undefined | Promise<object | undefined>
  /**
   * The login comes after the query is built and just before the page opens; cancelling it leaves
   * the page closed.
   */
  login?: true
  needs?: keyof LinkValue
}

/** A target that returns another link to follow, or performs an action. */
interface OtherTarget {
  /**
   * A returned link goes through `jump` again, with its own login and required field; returning
   * nothing ends the matter.
   */
  follow(value: LinkValue, caller?: Caller): LinkTarget | void | Promise<LinkTarget>
  needs?: keyof LinkValue
}

/**
 * `jump` tells the two apart by the presence of `follow`, so a page target must not have that
 * property.
 */
export type Target = PageTarget | OtherTarget

const webView = '/pages/richText/webview'
/** The web view with a share button and a message bridge. */
const appWebView = '/pages/richText/appWebview'

/**
 * For pages that take nothing from the link: leaving `query` out would append the whole value
 * instead.
 */
const noQuery = () => undefined

/**
 * Accepts a plain or an encoded route. A malformed escape throws, and `jump` then opens nothing.
 */
const routeOf = ({ route }: LinkValue) => decodeURIComponent(route)

/**
 * The address is decoded before the check because it may arrive encoded.
 */
const webViewOf = ({ url }: LinkValue) =>
  $isQovHtml(decodeURIComponent(url)) ? appWebView : webView

/** The URL may arrive plain or encoded; the page always gets it encoded once. */
const webPage = (value: LinkValue) => ({
  ...value,
  url: encodeURIComponent(decodeURIComponent(value.url)),
})

function matchThree({ myUserInfo }: Caller) {
  // Without a user, `uid` is undefined and the two texts are empty, so the encoding below has
  // strings to work on.
  const { uid, userPhoto = '', userName = '' } = myUserInfo ?? {}
  const player = {
    uid,
    avatar: encodeURIComponent(userPhoto),
    nickname: encodeURIComponent(userName),
  }
  // The name 林&夏 needs its `&` escaped, or the nickname would end after 林. The finished address is
  // then encoded as a whole, because it becomes a single field of the web view's query.
  const url = import.meta.env.VITE_MATCH_THREE_URL + $formatQuery(player)
  return appPage(webView, { url: encodeURIComponent(url) })
}

/**
 * The id 9 gives `/puzzle/?puzzleId=9` below the current base URL, encoded to fit into the `url`
 * field.
 */
const puzzle = ({ id }: LinkValue) => ({
  url: encodeURIComponent(`${currentConfig().zhuantiUrl}/puzzle/?puzzleId=${id}`),
  needLogin: 1,
})

async function liveRoom() {
  const roomId = await getLiveRoomId()
  // Without a room the page still opens, just without a query.
  return roomId ? { roomId } : undefined
}

/** Imports the product service lazily, to keep it out of the first screen's code. */
async function product({ productId }: LinkValue) {
  const { getProductDetail } = await import('@/service/product/detail')
  // A failed request rejects here and `jump` catches it, so no page opens for an unknown product.
  return productLink(productId, await getProductDetail(productId))
}

/**
 * A row without `query` hands the link's whole value to its page. `needs` makes `jump` drop a link
 * whose field is missing or empty, before any function of the row runs.
 */
export const targets: Record<string, Target> = {
  notice: { page: '/sp-user/message/plat-detail' },
  nav: { page: '/pages/index/nav' },
  todayLimit: { page: '/pages/index/nav', query: () => ({ pageType: 'todayLimit' }) },
  active: {
    page: '/pages/index/nav',
    // An id of 12 becomes `type=1&typeValue=12&pageType=active`.
    query: ({ id }) => ({ type: 1, typeValue: id, pageType: 'active' }),
    needs: 'id',
  },

  product: { follow: product, needs: 'productId' },
  pruchaseActive: { page: '/sp-marketing/product/promotion' },
  orderDiscount: { page: '/sp-marketing/product/order-discount', login: true },
  fullConcession: {
    page: '/sp-marketing/max-out/index',
    // The page expects the id under another name: 7 arrives as `activityId=7`.
    query: ({ id }) => ({ activityId: id }),
    needs: 'id',
  },
  group: { page: '/sp-marketing/product/collage-detail' },
  wishList: { page: '/sp-marketing/product/wish-list' },
  hotActive: { page: '/sp-marketing/hot-active/hotindex', query: noQuery },
  buyReward: { page: '/sp-marketing/buy-reward/index' },
  jielongGroup: { page: '/sp-marketing/buy-relay/index' },
  jielong: { page: '/sp-user/user/jielongActive' },
  collectActList: { page: '/sp-marketing/collect/list' },
  collectActDetail: { page: '/sp-marketing/collect/detail' },
  consumeRank: { page: '/sp-marketing/consume-rank/detail' },
  consumeRankIndex: { page: '/sp-marketing/consume-rank/list' },
  luckyBag: { page: '/sp-marketing/blessing-bag/index' },
  checkIn: { page: '/sp-marketing/check-in/index' },
  signIn: { page: '/sp-marketing/sign-in/index', login: true },
  topN: { page: '/sp-marketing/courtesy/pre-courtesydetail', login: true },
  integralList: { page: '/sp-marketing/integral/myintegral' },

  orderList: { page: '/pages/order/list', query: () => ({ state: -1 }) },
  orderDetail: { page: '/pages/order/detail' },
  aftersaleDetail: { page: '/sp-order/aftersale/detail', login: true },
  invoice: { page: '/sp-order/invoice/history', query: noQuery, login: true },

  widthdrawList: { page: '/sp-user/wallet/record', query: noQuery, login: true },
  couponList: { page: '/sp-user/user/coupon', login: true },
  giftList: { page: '/sp-user/user/mygift', query: noQuery, login: true },
  vote: { page: '/sp-user/user/questionnaire', login: true },
  award: { page: '/sp-user/user/trantabledraw', login: true },
  lotteryRecord: {
    page: '/sp-user/user/awardrecord',
    // The fixed `type` must follow the spread to replace one that the link carries.
    query: (value) => ({ ...value, type: 'newType' }),
    login: true,
  },
  circle: { page: '/sp-user/circle/index', login: true },
  circleUser: { page: '/sp-user/circle/index', query: () => ({ tabIdx: 2 }), login: true },

  liveList: { page: '/sp-marketing/live/livesquare', query: liveRoom },
  liveRoomList: { page: '/sp-live/live-room/list', login: true },
  liveRoom: { page: '/sp-live/live-room/app', login: true },
  replay: { page: '/sp-live/live-room/replay-video' },

  route: { page: routeOf, query: noQuery, needs: 'route' },
  loginRoute: { page: routeOf, query: noQuery, login: true, needs: 'route' },
  h5: { page: webViewOf, query: webPage, needs: 'url' },
  loginH5: {
    page: webViewOf,
    // Other fields of the link are kept, and `needLogin` is added to the page's own query besides
    // the login that `jump` requires.
    query: (value) => ({ ...webPage(value), needLogin: 1 }),
    login: true,
    needs: 'url',
  },
  puzzle: { page: appWebView, query: puzzle, login: true, needs: 'id' },
  xiaoxiaole: { follow: (_value, caller) => caller && matchThree(caller) },

  otherMp: {
    // When the link lacks the id or the path, `$openMiniProgram` falls back to the app's own mini
    // program or its index page.
    follow: ({ path, wxMiniOriginId }) =>
      $openMiniProgram({ originId: wxMiniOriginId, miniPath: path }),
  },
  mcn: { follow: () => void $toast('暂不支持此功能，请前往小程序或公众号！') },
}
