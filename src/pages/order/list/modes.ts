/*
 * Describes the three variants of the order list as data: a title, the tabs and a `load` function.
 * All loaders share one signature, so the page can ask for the next rows without knowing which
 * variant it shows. `modeOf` picks the variant from the opening state, and the state of the
 * current tab then goes into `load`.
 */
import {
  STATE_AFTERSALING,
  STATE_CAN_APPLY_AFTERSALE,
  STATE_DELETED,
  STATE_FINISH,
  STATE_WAIT_PAYMENT,
  STATE_WAIT_RECEIVE,
  STATE_WAIT_SEND,
} from '@/constants/order'
import type { PageResult } from '@/framework/page-result'
import { getAftersaleList, getApplyAftersaleList } from '@/service/aftersale'
import type { AftersaleRequest } from '@/service/aftersale'
import { getOrderList, getRecycledOrders } from '@/service/order'
import type { OrderDetail } from '@/service/order'

export type Row = OrderDetail | AftersaleRequest

export interface Tab {
  label: string
  /** Missing for all orders. */
  state?: number
  hasCount?: boolean
  hasGiftBox?: boolean
  recommends?: 'always' | 'whenEmpty'
}

export interface Mode {
  name: 'normal' | 'recycle' | 'aftersale'
  title: string
  tabs: Tab[]
  load(pk: string | number, state: number | undefined, keyword: string): Promise<PageResult<Row>>
}

/**
 * The first tab has no state, so `load` hands undefined to `getOrderList`, which stands for all
 * orders.
 */
const normal: Mode = {
  name: 'normal',
  title: '我的订单',
  tabs: [
    { label: '全部', hasGiftBox: true },
    { label: '待付款', state: STATE_WAIT_PAYMENT, hasCount: true, recommends: 'whenEmpty' },
    {
      label: '待发货',
      state: STATE_WAIT_SEND,
      hasCount: true,
      hasGiftBox: true,
      recommends: 'always',
    },
    { label: '待收货', state: STATE_WAIT_RECEIVE, hasCount: true, recommends: 'always' },
    { label: '已完成', state: STATE_FINISH, recommends: 'always' },
  ],
  load: (pk, state, keyword) => getOrderList(pk, state, keyword),
}

const recycle: Mode = {
  name: 'recycle',
  title: '回收站',
  tabs: [],
  // This mode has no tabs to choose between, so the state is ignored.
  load: (pk, _state, keyword) => getRecycledOrders(pk, keyword),
}

const aftersale: Mode = {
  name: 'aftersale',
  title: '退换售后',
  tabs: [
    { label: '申请记录', state: STATE_AFTERSALING },
    { label: '售后申请', state: STATE_CAN_APPLY_AFTERSALE },
  ],
  // Any state other than `STATE_AFTERSALING`, undefined included, goes to `getApplyAftersaleList`.
  load: (pk, state, keyword) =>
    state === STATE_AFTERSALING
      ? getAftersaleList(pk, keyword)
      : getApplyAftersaleList(pk, keyword),
}

/**
 * A state without an entry here, such as `STATE_WAIT_PAYMENT`, falls back to `normal`, as does a
 * missing one.
 */
const modesByState: Partial<Record<number, Mode>> = {
  [STATE_DELETED]: recycle,
  [STATE_AFTERSALING]: aftersale,
}

/** The mode follows from the state that the page is opened with. */
export const modeOf = (state?: number) => (state !== undefined && modesByState[state]) || normal
