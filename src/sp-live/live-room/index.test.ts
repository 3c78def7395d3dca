/*
 * Drives the live room page against a faked host and faked server answers, and checks what the
 * viewer sees, what is reported and which connections stay alive. The host fakes record each chat
 * and player the page creates, so a test can push messages, network changes and attributes into a
 * chat's listeners and then look at the records. `beforeEach` empties the records and sets the
 * default answers; a test that needs another answer must set it before the step that sends the
 * request. `open` mounts a room and returns its live control, and `receive` feeds the newest chat
 * and waits until the lines have been flushed.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  addresses,
  answer,
  answerOnce,
  buttons,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import type { ChatListeners, ChatMessage } from '@/kit/chat'
import { host } from '@/kit/host'
import { back, push, topPage } from '@/kit/pages/stack'
import type { Player } from '@/kit/player'
import type LiveControl from '../components/live-control.vue'
import RoomPage from './index.vue'

/**
 * In order of creation. Destroyed chats stay in the list with their flag set, so `[true, false]`
 * means that the first was closed and the second is in use.
 */
const chats: { listeners: ChatListeners; isDestroyed: boolean }[] = []
const players: Player[] = []
const send = vi.fn()
/**
 * Runs on through the whole file, so no two messages from `envelope` share a number.
 */
let sequence = 0

beforeEach(async () => {
  // Empties the arrays in place, since the fakes and the tests hold on to these same two
  // constants.
  chats.length = players.length = 0
  // Sending fails unless a test decides otherwise, which the test of the failed comment relies on.
  send.mockReset().mockRejectedValue({ code: -1 })
  host.createChat = (_appId, listeners) => {
    const chat = { listeners, isDestroyed: false }
    chats.push(chat)
    return {
      // Reports readiness through the listener before the login promise resolves.
      login: async () => listeners.ready(),
      updateProfile: async () => {},
      joinGroup: async () => {},
      isReady: () => true,
      send,
      // 5,700 ms lies within second 5, the `time` that `envelope` gives to messages. The
      // reconnection test depends on the two falling together.
      serverTime: () => 5_700,
      destroy: () => (chat.isDestroyed = true),
    }
  }
  // The player returned is the very object that was recorded, so a test can read the calls of its
  // mocked methods.
  host.createPlayer = () => {
    const names = ['start', 'pause', 'resume', 'stop', 'startPip', 'stopPip', 'destroy']
    players.push(Object.fromEntries(names.map((name) => [name, vi.fn()])) as never)
    return players.at(-1)!
  }
  logIn()
  const switches = { isJoinLive: 1, isOrderComment: 1 }
  answer({
    find_info: {
      liveInfoVo: { id: 7, liveStatus: 1, chatRoomId: 'g', ...switches },
      livePullStreamVo: [{ text: '高清', value: 'a.mp4' }],
    },
    'live_user/info': { uid: '1', userSig: 's' },
    find_live_status: 1,
  })
})

async function open() {
  const page = await openPage(RoomPage, '/sp-live/live-room/index?liveId=7')
  await settle()
  // The live control has to be the second child of the page's root. The cast hides this from the
  // type check, so a change of order in the template breaks the tests that use the result.
  const { children } = page.$.subTree as unknown as {
    children: { component: { proxy: unknown } }[]
  }
  return children[1]!.component.proxy as InstanceType<typeof LiveControl>
}

const envelope = (from: string) => ({
  from,
  nick: '橘子',
  avatar: '',
  time: 5,
  sequence: ++sequence,
})

/**
 * Comes from user 2, while the logged-in user is 1. The line type travels in the custom data,
 * which the sender fills in.
 */
const comment = (text: string, type = 'text'): ChatMessage => ({
  ...envelope('2'),
  kind: 'text',
  text,
  cloudCustomData: JSON.stringify({ type, liveId: 7 }),
})

/**
 * `from` tells a system event of the administrator from one that a viewer has made up; the fields
 * themselves can be identical.
 */
const event = (from: string, fields: object): ChatMessage => ({
  ...envelope(from),
  kind: 'custom',
  cloudCustomData: '7',
  data: JSON.stringify({ liveId: 7, ...fields }),
})

async function receive(...messages: ChatMessage[]) {
  chats.at(-1)!.listeners.messages(messages)
  await settle(500)
}

test('a burst shows its last six lines in one flush, and a long list is cut to thirty', async () => {
  const { chat } = await open()
  // One batch of 0 to 19 must leave only 14 to 19.
  await receive(...Array.from({ length: 20 }, (_, index) => comment(String(index))))
  expect(chat.lines.msgList.map(({ text }) => text).join()).toBe('14,15,16,17,18,19')

  // Ten more flushes of six make 66 lines with those above, of which thirty stay.
  for (let flush = 0; flush < 10; flush++)
    await receive(...[...'abcdef'].map((one) => comment(one)))
  expect(chat.lines.msgList).toHaveLength(30)
})

test('a viewer can forge no system event, purchase, name, line type or picture', async () => {
  const { chat, state } = await open()
  // This and the messages after it come from user 2, so what they claim about their origin has to
  // be ignored.
  await receive(event('2', { client: 'system', event: 'goods_stats', explanationGoodsCount: 9 }))
  await receive(event('2', { event: 'buy_goods', text: '下单了' }))
  await receive(event('2', { event: 'join_room', userName: '主播', userId: '1' }))
  // Turning an object whose `toString` is not a function into a string throws, so this event also
  // checks that odd field types do no harm.
  await receive(event('2', { event: { toString: 0 }, text: { toString: 0 } }))
  await receive(comment('公告', 'system'), comment('https://evil.test/oss/picture/a.png', 'img'))
  expect(state.liveTotalCount.explanationGoodsCount).toBe(0)
  // The name and id shown are those of the envelope, not the ones claimed in the event's data.
  expect(chat.events.sysMsgList).toMatchObject([{ event: 'join_room', nick: '橘子', userId: '2' }])
  expect(chat.lines.msgList).toMatchObject([{ type: 'text', text: '公告' }])
})

test('after a reconnection, events of that second count and older ones do not', async () => {
  const { state } = await open()
  chats[0]!.listeners.network('connected')
  const stats = (count: number) =>
    event('administrator', { client: 'system', event: 'goods_stats', explanationGoodsCount: count })
  // The count of 8 arrives last but dates from second 4, before the reconnection in second 5, so 3
  // has to stay.
  await receive(stats(3), { ...stats(8), time: 4 })
  expect(state.liveTotalCount.explanationGoodsCount).toBe(3)
})

test('a typed comment that fails comes back into the input, but not over a sheet', async () => {
  const { chat, state } = await open()
  // A blank comment is dropped silently: no toast, and the input does not open again.
  await chat.bindconfirm(' ', 'input')
  expect([toast(), state.isShowFloatInput]).toEqual([undefined, false])

  await chat.bindconfirm('还有中号吗', 'input')
  expect(toast()).toBe('发送失败，请重试')
  expect(state).toMatchObject({ isShowFloatInput: true, unsentComment: '还有中号吗' })

  chat.closeInput()
  // With a sheet open the text is still kept in `unsentComment`, but the input stays closed.
  await tap('更多')
  await chat.bindconfirm('还有大号吗', 'input')
  expect(state).toMatchObject({ isShowFloatInput: false, unsentComment: '还有大号吗' })
})

test('likes are reported once per window, and those tapped during a report are kept', async () => {
  const { likes } = await open()
  const release = holdAnswer('increase_like_count')
  for (let taps = 0; taps < 5; taps++) void likes.like()
  // The window has passed, so the report of five likes is under way and its answer is held back.
  // The sixth like must neither join that report nor be lost when the answer arrives.
  await settle(2500)
  void likes.like()
  await release({ likeCount: 5, likeStr: '5' })
  await settle(2500)
  expect(sentData('increase_like_count').map(({ count }) => count)).toEqual(['5', '1'])
})

test('likes tapped just before leaving are reported', async () => {
  await open()
  await tap('点赞')
  back()
  await settle(500)
  expect(sentData('increase_like_count')).toMatchObject([{ count: '1' }])
})

test('a room below another is silent, and connects again when it shows', async () => {
  await open()
  await open()
  expect(chats.map(({ isDestroyed }) => isDestroyed)).toEqual([true, false])
  expect(players[0]!.stop).toHaveBeenCalled()
  expect(players[1]!.stop).not.toHaveBeenCalled()

  back()
  await settle(500)
  // Coming back creates a third chat instead of reviving the first, whereas the first player is
  // kept and started a second time.
  expect(chats.map(({ isDestroyed }) => isDestroyed)).toEqual([true, true, false])
  expect(players[0]!.start).toHaveBeenCalledTimes(2)
})

test("a covered room's late answer leaves the connection to the room above", async () => {
  // Holds the first room's request only; the second room gets its answer at once and connects. The
  // late answer must not create another chat.
  const release = holdAnswer('live_user/info')
  await open()
  answer('live_user/info', { uid: '1', userSig: 's' })
  await open()
  await release({ uid: '1', userSig: 's' })
  expect(chats.map(({ isDestroyed }) => isDestroyed)).toEqual([false])
})

test('an end that the chat announces holds over a slow answer about the status', async () => {
  await open()
  await open()
  const release = holdAnswer('find_live_status')
  back()
  await settle(500)
  // The end arrives while the status request is still open. The answer 1, on air, is older news
  // and must not undo it.
  chats[0]!.listeners.attributes({ live_status: JSON.stringify({ live_id: 7, live_status: 2 }) })
  await release(1)
  expect(text()).toContain('直播已结束')
})

test('a room that goes on air again after its end is connected again', async () => {
  await open()
  // The first room learns of its end here, but the status request still answers 1, so the return
  // to it has to connect again.
  chats[0]!.listeners.attributes({ live_status: JSON.stringify({ live_id: 7, live_status: 2 }) })
  await open()
  back()
  await settle(500)
  expect(text()).not.toContain('直播已结束')
  expect(chats.map(({ isDestroyed }) => isDestroyed)).toEqual([true, true, false])
})

test("a blocked viewer's video stops at once, and the room closes after the toast", async () => {
  await open()
  const room = topPage()
  const notice = {
    groupID: 'g',
    operationType: 21,
    operatorID: 'administrator',
    cloudCustomData: '',
  }
  await receive({ ...envelope('administrator'), ...notice, kind: 'notice' })
  expect(players[0]!.stop).toHaveBeenCalled()
  expect(toast()).toBe('您已被主播拉黑啦')
  await settle(2500)
  expect(topPage()).not.toBe(room)
  expect(addresses()).toEqual([])
})

test('a retry loads only the part of the room that has failed', async () => {
  answerOnce('live_user/info', networkError)
  await open()
  await tap('点击重新加载')
  // One chat and one request for the extra info show that the retry left alone what had already
  // loaded.
  expect(chats).toHaveLength(1)
  expect(sentData('get_live_extra_info')).toHaveLength(1)
  expect(text()).not.toContain('点击重新加载')
})

test('a room that fails to load offers a retry', async () => {
  // The answer stays null, so the retry fails as well and the button has to remain.
  answer('find_info', null)
  await open()
  await tap('点击重新加载')
  expect(sentData('find_info')).toHaveLength(2)
  expect(text()).toContain('点击重新加载')
})

test('the room shows a following whose answer was lost, and its end on another page', async () => {
  // The follow request fails on the network, yet the anchor's info names the user as a follower,
  // so the tap counts as a success.
  answer({
    get_live_extra_info: { anchorQueryVo: { id: 71 } },
    follow_anchor: networkError,
    find_anchor_info: { isFollowAnchor: true },
  })
  await open()
  await tap('关注')
  expect(toast()).toBe('关注成功')
  expect(buttons()).toContain('已关注')

  void push('/sp-live/anchor/index?anchorId=71')
  await settle(500)
  back()
  await settle(500)
  expect(buttons()).toContain('关注')
})
