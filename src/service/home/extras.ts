import { service } from '@/framework'

export interface LuckyBagLottery {
  lotteryId?: number
  luckyNo?: string
}

export interface HomeFlowConfig {
  /** When off, a single picture replaces the windows. */
  isEnable?: boolean
  independentWindows?: FloatingWindow[]
  /** The pictures of the open and of the folded box. */
  openAfterUrl?: string
  openFrontUrl?: string
  imageUrl?: string
  /** JSON text of a link. */
  jumpUrl?: string
}

export interface FloatingWindow {
  id: number
  imageUrl: string
  windowName?: string
  /** 4 opens the live square, anything else the link. */
  jumpType?: number
  /** JSON text of a link. */
  jumpUrl?: string
  roomId?: string
}

/** Another shopper's recent purchase. */
export interface RollingOrder {
  buyerPhoto: string
  rollingTitle: string
}

export interface PuzzleCards {
  count?: number
  imageUrl?: string
  puzzleId?: number
}

export interface ShopkeeperInfo {
  userPhoto: string
  userName: string
  shopSuffix: string
}

/** The lottery whose number the user has not seen yet. */
export const getLuckyBagPopup = () =>
  service
    .postForm<LuckyBagLottery | null>({
      url: '/pym-activity/api/auth/lucky_bag_lottery/index/lottery',
      isExtra: true,
      isToastError: false,
    })
    .catch((): false => false)

export const getHomeFlowNew = () =>
  service.postForm<HomeFlowConfig | null>({
    url: '/pym-activity/api/transform/suspended/window/config/detail',
    data: { position: 0 },
  })

export const getBulletList = () =>
  service.get<RollingOrder[] | null>({
    url: '/pym-order-app/api/open/order/rolling_orders',
    isToastError: false,
  })

export const getPuzzleCards = (data: { mainOrderNo?: string }) =>
  service.get<PuzzleCards | null>({
    url: '/pym-activity/api/auth/activity_puzzle/get_order_puzzle_cards',
    isExtra: true,
    data,
  })

export const healthyEnterShow = () =>
  service.get<number | boolean | null>({ url: '/pym-health/api/health/button/show' })

export const requestShopInfo = (uid: number | string) =>
  service.postForm<ShopkeeperInfo | null>({
    url: '/pym-pay-account/api/shopkeeper/query_shop_info',
    data: { uid },
    isToastError: false,
  })

export const getShopInfo = (uid: number | string) => requestShopInfo(uid).catch(() => undefined)
