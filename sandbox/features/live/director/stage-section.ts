/*
 * Lets the director change what surrounds the picture: the explained product and its sales, the
 * announcement, quick comments, stickers and the card of a next live. The buttons in `show` name
 * the entries of `calls`, and the labels of the toggles follow the room's current state. A call
 * changes the directed room first and then pushes, so the pushed values come from what was just
 * stored. `room-info.ts` answers from the same room fields, so a viewer who enters later gets the
 * state that the others were pushed.
 */
import { COMMENT_TYPE, LIVE_STATUS } from '@/service/live/codes'
import { html } from '../../../html.ts'
import type { Section } from '../../../panel/feature.ts'
import { picture } from '../../../pictures.ts'
import { shopTime } from '../../../shop-time.ts'
import type { World } from '../../../world.ts'
import { findRoom, rooms, soldInRooms } from '../book.ts'
import { pushAttribute, pushEvent } from '../chat/push.ts'
import type { Room } from '../room.ts'
import { explainedGoodsOf } from '../views.ts'
import { action, directedRoom, roomCalls, textAction } from './controls.ts'

/**
 * Sets the product before reading the card, since `explainedGoodsOf` goes by the room's field.
 * Without a `goodsId` the card falls back to status 0, in place of the 1 that a product's card
 * carries.
 */
function explain(world: World, room: Room, goodsId?: number) {
  room.explainedGoodsId = goodsId
  const card = explainedGoodsOf(world, room) ?? { explanationStatus: 0 }
  pushAttribute(world, room, 'goods_explain_card', card)
}

/**
 * `shown` keeps the state from before the change: a withdrawal repeats the old card with
 * `pushStatus` 0, a new pick sends 1. With no upcoming room besides this one, nothing changes and
 * nothing is pushed.
 */
function toggleNextLive(world: World, room: Room) {
  const shown = findRoom(world, room.nextLiveId ?? 0)
  const next =
    shown ?? rooms(world).find((other) => other !== room && other.status === LIVE_STATUS.UPCOMING)
  if (!next) return
  room.nextLiveId = shown ? undefined : next.id
  const card = { livePreviewId: next.id, startTime: shopTime(next.startTime) }
  pushEvent(world, room, 'live_preview', { ...card, pushStatus: Number(!shown) })
}

export const stageSection: Section = {
  title: '导播台：商品与画面',

  show(world) {
    const room = directedRoom(world)
    return html`
      ${action('讲解下一件', 'live-explain-next')} ${action('结束讲解', 'live-explain-end')}
      ${action('讲解商品销量 +120', 'live-sell')} ${action('移除最后一件商品', 'live-drop-goods')}
      ${textAction('公告（留空为撤下）', 'live-announce', '今晚九点整抽免单，下单即送旅行装。')}
      ${textAction('添加快捷评论', 'live-add-quick', '有优惠吗')}
      ${action(room.isQuickCommentEnabled ? '关闭快捷评论' : '开启快捷评论', 'live-toggle-quick')}
      ${action(room.stickers.length ? '撤下贴纸' : '放上贴纸', 'live-toggle-sticker')}
      ${action(room.nextLiveId ? '撤下直播预告' : '推送直播预告', 'live-toggle-next')}
    `
  },

  calls: roomCalls({
    'live-explain-next'(world, room) {
      // `indexOf` gives -1 while nothing is explained, so the first product is next. With three
      // products, index 2 leads to 3 % 3 = 0, back to the start. An empty list makes the index
      // NaN, which yields no product and ends the explanation.
      const next = room.goodsIds.indexOf(room.explainedGoodsId ?? 0) + 1
      explain(world, room, room.goodsIds[next % room.goodsIds.length])
    },

    'live-explain-end': (world, room) => explain(world, room),

    'live-sell'(world, room) {
      const id = room.explainedGoodsId
      if (!id) return
      // The sale is booked before the card is read, so the event carries the new total.
      soldInRooms(world)[id] = (soldInRooms(world)[id] ?? 0) + 120
      const { goodsId, sales, stock } = explainedGoodsOf(world, room)!
      pushEvent(world, room, 'hot_sales', { goodsId, sales, stock })
    },

    'live-drop-goods'(world, room) {
      // Dropping the product on show also ends its explanation, or the card would stay up for a
      // product outside the list.
      if (room.goodsIds.pop() === room.explainedGoodsId) explain(world, room)
      pushEvent(world, room, 'goods_stats', { explanationGoodsCount: room.goodsIds.length })
    },

    'live-announce'(world, room, { text = '' }) {
      room.announcement = text.trim()
      // A text of blanks is trimmed to nothing and so goes out as a withdrawal, with status 0.
      const pushStatus = Number(Boolean(room.announcement))
      pushAttribute(world, room, 'announcement', { pushStatus, publicNotice: room.announcement })
    },

    'live-add-quick'(world, room, { text }) {
      // An empty text adds nothing, but the list is still pushed, in full.
      if (text) room.quickComments.push({ commentType: COMMENT_TYPE.TEXT, commentContent: text })
      pushEvent(world, room, 'quick_comments', { liveQuickCommentsVos: room.quickComments })
    },

    'live-toggle-quick'(world, room) {
      room.isQuickCommentEnabled = !room.isQuickCommentEnabled
      pushEvent(world, room, 'comment_setting', {
        isQuickCommentEnabled: Number(room.isQuickCommentEnabled),
      })
    },

    'live-toggle-sticker'(world, room) {
      room.stickers = room.stickers.length ? [] : [picture('live/room-sticker.svg')]
      const stickerPaths = room.stickers.map((stickerPath) => ({ stickerPath }))
      pushEvent(world, room, 'sticker_change', { stickerPaths })
    },

    'live-toggle-next': toggleNextLive,
  }),
}
