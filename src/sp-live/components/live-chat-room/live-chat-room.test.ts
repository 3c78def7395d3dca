/*
 * Mounts the chat room with a complete set of props and checks it from the outside: the text on
 * screen, the buttons and the emitted events. Each test starts with `show`, then changes a
 * returned prop or taps a button and settles before it looks. The waits match the durations of the
 * component's timers, so a changed duration needs a changed number here.
 */
import { expect, test } from 'vitest'
import { answerOnce, buttons, logIn, mount, refusal, settle, tap, text } from '@tests/support'
import LiveChatRoom from '../live-chat-room.vue'

/**
 * The id 5 and the number 3 differ, so an assertion can tell which of them reached a text or a
 * payload.
 */
const goods = { goodsId: 5, title: '丝绒口红', price: 99, stock: 80, explanationStatus: 1, seq: 3 }

async function show(changes: object = {}) {
  const view = mount(LiveChatRoom, {
    props: {
      msgList: [],
      sysMsgList: [],
      sysChatList: [],
      sysChatLentg: 0,
      speakAtive: { text: '', count: 0, isActive: false },
      imUser: { uid: '1' },
      liveQuickCommentsVo: [],
      liveCommentSettingVo: {},
      liveGoodsVo: goods,
      atmosphereVo: { isCommentNotice: 1, salesThresholdMultiplier: 1000 },
      convertConfigLiveVo: {},
      ...changes,
    },
  })
  await settle(200)
  // Filters anew at each call, so it also finds events emitted after `show` has returned.
  const emitted = (event: string) =>
    view.emitted.filter(([name]) => name === event).map(([, payload]) => payload)
  return { props: view.props, emitted }
}

test('a milestone is celebrated once, and not while another one shows', async () => {
  const { props } = await show()
  const shown = []
  // Each row is a sales figure and the wait after it; 6200 ms is a whole celebration, 5800 showing
  // and 400 leaving. So 2100 falls into the first one and is passed over, 2200 then brings up
  // 2000, and 2900 reaches only 2000 again and shows nothing.
  for (const [sales, wait] of [
    [999, 0],
    [1000, 0],
    [2100, 6200],
    [2200, 6200],
    [2900, 0],
  ]) {
    props.liveGoodsVo = { ...goods, sales }
    await settle()
    shown.push(/销量破(\d+)/.exec(text())?.[1])
    await settle(wait)
  }
  expect(shown).toEqual([undefined, '1000', '1000', '2000', undefined])
})

test('a hot comment ends on its count, and so does a next one with the same count', async () => {
  const { props, emitted } = await show()
  for (const [round, comment] of ['一二三四五六七八', '好看'].entries()) {
    props.speakAtive = { text: comment, originCount: 12, count: 15, isActive: true }
    await settle()
    expect(text()).toContain(`大家都在说：${round ? '好看' : '一二三四五六七...'} `)
    expect(text()).toContain('x 12')
    // Pins the end to the millisecond: nothing new is emitted at 3899 ms, and the end event comes
    // at 3900.
    await settle(900 + 2999)
    expect(text()).toContain('x 15')
    expect(emitted('handleSpeakEnd')).toHaveLength(round)
    await settle(1)
    expect(emitted('handleSpeakEnd')).toHaveLength(round + 1)
    props.speakAtive = { text: comment, count: 15, isActive: false }
    await settle(100)
    expect(emitted('handleSpeakBegin')).toHaveLength(round + 1)
  }
})

test.each([
  ['follow_anchor', '2', false, ['我也要关注']],
  ['follow_anchor', '2', true, []],
  ['share_room', '2', true, ['我也要分享']],
  ['share_room', '1', false, []],
])('a bubble %s by %s, following: %s, offers %j', async (event, userId, isFollowAnchor, chips) => {
  const sysChatList = [{ event, userId, nick: '', text: '', sequence: 1 }]
  // The viewer is user 1, so the last row is the viewer's own share. Without a product the card
  // adds no button to the list.
  await show({ sysChatList, imUser: { uid: '1', isFollowAnchor }, liveGoodsVo: {} })
  expect(buttons()).toEqual(chips)
})

test('the card starts a purchase only when the product may be bought', async () => {
  logIn()
  const { emitted } = await show()
  // Only the first check is refused, so the second tap on the same button goes through.
  answerOnce('pre_check', refusal('商品已下架'))
  await tap('抢')
  expect(emitted('doOpenGoods')).toEqual([])
  await tap('抢')
  expect(emitted('doOpenGoods')).toMatchObject([{ goodsId: 5, text: '正在购买3号商品' }])
  expect(emitted('showBuyGoods')).toEqual([{ type: 'buy', productId: 5 }])
})
