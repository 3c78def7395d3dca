/*
 * Applies the back end's chat messages to the room state, the chat view, the header and the hot
 * comments. Three tables map event names to reactions, and `dispatch` makes each a handler that
 * ignores names it doesn't hold. The tables stay apart because names such as `lucky_bag` occur for
 * both the room and the viewer, with different fields. Several reactions rely on order: a timer or
 * a request lies between the message and the change, and the state may have moved on by then.
 */
import { useTimer } from '@/kit/timers'
import { completeStats, isReservationLive, nextLiveTime } from '@/service/live'
import type { GroupAttributes, LiveStatus, OwnEvents, RoomEvents } from '@/service/live'
import { ignoreFailure } from '@/utils/ignore-failure'
import { newestRun } from '@/utils/newest-run'
import type { Children } from '../children'
import type { RoomState } from '../room-state'
import type { MessageFields } from './records'
import type { HotComments } from './use-hot-comments'

type Reactions<Events> = { [Name in keyof Events]: (fields: Events[Name]) => unknown }

const defaultPinSeconds = 10
const cardSwapDelay = 400
const cardFields = [
  'title',
  'goodsId',
  'price',
  'thumb',
  'sales',
  'stock',
  'explanationStatus',
  'seq',
] as const

/**
 * Anything but an array becomes an empty list, so the state's list fields stay iterable.
 */
const listOf = <Item>(value?: Item[]) => (Array.isArray(value) ? value : [])

/** Only the back end's messages come here, so their fields are taken to be as declared. */
function dispatch<Events>(reactions: Reactions<Events>) {
  return (name: string, fields: MessageFields) => {
    // `hasOwn` keeps an event called, say, `toString` from reaching an inherited method.
    if (Object.hasOwn(reactions, name)) reactions[name as keyof Events](fields as never)
  }
}

/** The room's reactions to what the back end sends through the chat, by the event's name. */
export function useSystemEvents(
  state: RoomState,
  { header, chatView }: Children,
  hot: HotComments,
) {
  const [pinTimer, cardTimer] = [useTimer(), useTimer()]

  // While the chat view isn't rendered, the fields land in a throwaway object and are not applied
  // later.
  const setInView = (fields: object) => Object.assign(chatView() ?? {}, fields)

  const forRoom: Reactions<RoomEvents> = {
    data_changes(stats) {
      // This count comes with `goods_stats`, so it is carried over the replaced totals.
      const { explanationGoodsCount } = state.liveTotalCount
      state.liveTotalCount = { ...completeStats(stats), explanationGoodsCount }
    },

    atmosphere_changes(switches) {
      // The old switch must be read before the assignment below: only a change from off to on
      // opens the goods, not a repeated "on".
      if (!state.atmosphereVo.isExplanation && switches.isExplanation)
        setInView({ showGoods: true })
      Object.assign(state.atmosphereVo, switches)
      if (!state.atmosphereVo.isCommentNotice) hot.clear()
    },

    comment_setting: ({ isQuickCommentEnabled }) =>
      (state.liveCommentSettingVo = { isQuickCommentEnabled }),

    comment_on_screen(comment) {
      state.commentTopVo = { ...state.commentTopVo, ...comment }
      // A missing, zero or non-numeric time falls back to ten seconds; "15" gives 15,000 ms.
      const seconds = Number(comment.timeOnScreen) || defaultPinSeconds
      pinTimer.after(seconds * 1000, () => (state.commentTopVo = {}))
    },

    async live_preview(card) {
      // Taken before the request, so that an answer overtaken by a later preview can be told apart
      // and dropped.
      const isNewest = newestRun(state, 'next live')
      if (card.startTime) card._startTime = nextLiveTime(card.startTime)
      if (card.pushStatus === 1) {
        const isReservation = await isReservationLive(card.livePreviewId).catch(ignoreFailure)
        // A failed request drops the whole card, and the previous preview stays. An answer of
        // `null` is no failure and becomes 0 below.
        if (isReservation === undefined || !isNewest()) return
        card.isReservation = isReservation ?? 0
      }
      // `pushStatus` is named again because a card without it would otherwise inherit the old
      // preview's value through the spread.
      state.nextLivePreviewVo = { ...state.nextLivePreviewVo, ...card, pushStatus: card.pushStatus }
    },

    hot_sales({ goodsId, sales, stock }) {
      // Ids are compared as text, so 12 and "12" match. Figures for a product other than the
      // explained one are ignored.
      if (!goodsId || String(goodsId) !== String(state.liveGoodsVo.goodsId)) return
      Object.assign(state.liveGoodsVo, { sales: Number(sales) || 0, stock: Number(stock) || 0 })
    },

    goods_stats: ({ explanationGoodsCount }) =>
      (state.liveTotalCount.explanationGoodsCount = Number(explanationGoodsCount) || 0),

    quick_comments({ liveQuickCommentsVos }) {
      state.liveQuickCommentsVo = listOf(liveQuickCommentsVos)
      setInView({ showQuick: true })
    },

    hot_comments: ({ items }) => hot.handleCountSpeakAdd(listOf(items)),
    sticker_change: ({ stickerPaths }) => (state.stickerVos = listOf(stickerPaths)),
    lucky_bag: (bag) => header()?.updateLucklyBag(bag),
    red_packet_rain: (rain) => header()?.updateRedBagData(rain),
    lottery: (wheel) => header()?.updateLotteryData(wheel),
    lottery_preheat: (wheel) => header()?.updateLotteryData(wheel),
    watch_gift: () => header()?.updateWatchGift(),
  }

  const forViewer: Reactions<OwnEvents> = {
    lottery_add_chance: ({ addChance }) => header()?.addLotteryChance(addChance),
    lucky_bag: ({ isJoin }) => header()?.updateGiftPackJoin(isJoin),
    red_packet_rain: (rain) => header()?.updateRedRainJoin(rain),
    watch_gift: () => header()?.updateWatchGift(),
  }

  const forAttributes: Reactions<GroupAttributes> = {
    live_status({ live_id, live_status, all_mute }) {
      if (String(live_id) !== state.liveId) return
      // Each attribute may come alone. `!= null` lets a 0 through, which a plain truth test would
      // skip.
      if (live_status != null) state.liveInfoVo.liveStatus = Number(live_status) as LiveStatus
      if (all_mute != null) state.liveInfoVo.isMuteAll = Number(all_mute)
    },

    announcement: ({ pushStatus, publicNotice }) =>
      Object.assign(state.convertConfigLiveVo, {
        _pushStatus: pushStatus,
        _publicNotice: publicNotice,
      }),

    goods_explain_card(card) {
      // The old card is hidden first, and its data is replaced only after the delay, so it doesn't
      // change while still in view.
      setInView({ showGoodsCard: false })
      cardTimer.after(cardSwapDelay, () => {
        // The attribute has no `maxPrice`, and the previous product's would misstate the price.
        const isSame = String(card.goodsId) === String(state.liveGoodsVo.goodsId)
        // A field that the card lacks becomes an empty string, which overwrites the older value
        // even for the same product.
        const fields = Object.fromEntries(cardFields.map((name) => [name, card[name] ?? '']))
        state.liveGoodsVo = { ...(isSame && state.liveGoodsVo), ...fields }
        chatView()?.showGoodsPop()
      })
    },
  }

  return {
    onRoomEvent: dispatch(forRoom),
    onViewerEvent: dispatch(forViewer),
    onAttribute: dispatch(forAttributes),
  }
}
