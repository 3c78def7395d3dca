import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import type { SeckillGoods } from '../product'
import type { ChanceRule } from './chance-rule'
import { CHANCE_STATE } from './codes'
import type {
  GridLottery,
  LotteryChanceRecord,
  LotteryDrawResult,
  LotteryRecord,
  LotteryWinner,
} from './types'

export type * from './chance-rule'
export * from './codes'
export type * from './types'

export interface OfLottery {
  lotteryId: number | string
}

export const getAwardList = (data: OfLottery) =>
  service.postForm<GridLottery>({
    url: '/pym-moments/api/auth/lottery/getById',
    data,
    needsData: true,
  })

export const showAwardedList = (data: OfLottery) =>
  service.postForm<LotteryWinner[]>({
    url: '/pym-moments/api/auth/lottery/award_list',
    data,
    fallback: [],
  })

/** Uses a chance. The caller shows a failure itself. */
export const beginAward = (data: OfLottery) =>
  service.postForm<LotteryDrawResult>({
    url: '/pym-moments/api/auth/lottery/start',
    data,
    needsData: true,
    isToastError: false,
  })

export const MoreAwardChange = (data: OfLottery) =>
  service.postForm<ChanceRule[]>({
    url: '/pym-moments/api/auth/lottery/more_chance',
    data,
    fallback: [],
  })

/** The orders whose receipt would earn a chance. */
export const getOrderListChance = (data: OfLottery & { ruleId: number }) =>
  service.postForm<{ orderNo: string }[]>({
    url: '/pym-moments/api/auth/lottery/chance/order_list',
    data,
    fallback: [],
  })

export const lotteryPageClick = (data: OfLottery & { viewPageId?: number }) =>
  service.get<unknown>({ url: '/pym-moments/api/auth/lottery/page_click', data })

/** Exchanges points for one chance. */
export const getAwardChangeByscore = (data: OfLottery) =>
  service.postForm<unknown>({ url: '/pym-moments/api/auth/lottery/point_exchange', data })

/** `lotteryId` may be several ids, separated by commas. */
export type RecordsRequest = OfLottery & { pk?: number | string }

export const getAllRecord = (data: RecordsRequest) =>
  service.postForm<PageResult<LotteryRecord>>({
    url: '/pym-moments/api/auth/lottery/raffle_record',
    data,
  })

export const getAwardBymy = (data: RecordsRequest) =>
  service.postForm<PageResult<LotteryRecord>>({
    url: '/pym-moments/api/auth/lottery/my_award',
    data,
  })

/** The lottery in which a paid order has earned a draw. `orderNo` is the main order's number. */
export const checkPaylottery = (data: { orderNo?: string }) =>
  service.postForm<{ lotteryId?: number } | null>({
    url: '/pym-moments/api/auth/lottery/check',
    isExtra: true,
    data,
  })

/** The goods whose purchase earns chances. */
export const getshopList = ({
  lotteryId = '',
  ruleId = '',
  pageNum,
}: Partial<OfLottery> & { ruleId?: number | string; pageNum: number }) =>
  service.postForm<PageResult<SeckillGoods>>({
    url: '/pym-moments/api/auth/lottery/product_list',
    data: { lotteryId, ruleId, pageNum, pageSize: 20 },
  })

const stateOfTab = [undefined, CHANCE_STATE.GAINED, CHANCE_STATE.USED, CHANCE_STATE.LAPSED]

export const getAwardChanceList = ({
  activeTab,
  ...fields
}: OfLottery & { activeTab: number; pageNum: number; pageSize: number }) =>
  service.postJson<PageResult<LotteryChanceRecord>>({
    url: '/pym-moments/api/auth/lottery/chance_detail_list',
    data: { ...fields, chanceState: stateOfTab[activeTab] },
  })
