/*
 * Checks the user tab: its order counts, payment countdown, menu entries, prompts and
 * recommendations. The tab loads these through separate requests, so the tests answer, hold or
 * fail them one by one and then read the text, the open addresses or the requests sent. `open`
 * waits past the first paint, and tests on later content wait several hundred milliseconds more.
 */
import {
  addresses,
  answer,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  sent,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { logout } from '@/service/user'
import type { MenuEntry } from '@/service/user/user'
import UserTab from '../user.vue'

const mine = '/mine'
const counts = '/order/count'
const unpaid = '/order/query'
const floors = '/center_floor/list'
const alerts = '/grade/alert'
const phoneCheck = '/bind/phone/check'
const tasks = '/member_tasks/display'

async function open() {
  const tab = await openPage(UserTab, mine)
  await settle(50) // most requests wait for the first paint
  return tab
}

beforeEach(() => {
  logIn({ grade: 10 })
  // This promise never settles, so a request that gets it stays pending until a test sets another
  // answer.
  answer('', new Promise(() => {}))
})

test('the requests do not wait for each other, and `init` repeats most of them', async () => {
  await settle()
  // The login sends requests too. They are counted first and cut off, so that only the tab's own
  // remain.
  const sentByLogin = sent().length
  const sentByTab = () => sent().slice(sentByLogin)
  const tab = await open()
  await settle(600) // the prompts and the recommendations wait for the tab's own content
  // With the answers pending, a request that waited for another would be absent from these ten
  // paths. The total of 17 after `init` means that at most seven were repeated.
  expect(new Set(sentByTab().map(({ path }) => path)).size).toBe(10)
  void tab.init()
  await settle(50)
  expect(sentByTab()).toHaveLength(17)
})

// The first load is held, and the second shows 100 as "99+". The late 3 must not replace it. A
// badge stands before its label: 7 belongs to 待收货, while the '0' and the 55 show nowhere. In the
// last step only the counts fail, and "99+" stays.
test('the newest load wins, and a failed one keeps what is shown', async () => {
  const answerLate = holdAnswer(counts)
  const tab = await open()
  answer(counts, { 0: { count: 100 }, 20: { count: 7 }, 30: { count: 55 }, 80: { count: '0' } })
  void tab.init()
  await settle(50)
  await answerLate({ 0: { count: 3 } })
  expect(text()).toMatch(/99\+\s*待付款\s*待发货\s*7\s*待收货\s*已完成\s*售后服务/)

  answer({ [counts]: networkError, [unpaid]: { list: [] } })
  void tab.init()
  await settle(50)
  expect(text()).toContain('99+')
})

// The four pieces of text come from four different requests, so the single tap has to repeat every
// one of them.
test('after a failure, one retry brings back all that the tab shows', async () => {
  answer('', networkError)
  await open()
  await settle(600)
  const list = [{ goodsId: 1, title: '围巾' }]
  answer({
    [counts]: { 0: { count: 7 } },
    [floors]: [{ id: 1, layout: 0, menuList: [{ id: 1, menuName: '抽奖' }] }],
    [tasks]: { displayList: [{ id: 1, name: '每日登录' }] },
    '/goods_recommend/list': { list, displayStyle: 0 },
  })
  await tap(/重新加载|重试/)
  await settle(600)
  expect(text()).toMatch(/7\s*待付款.*每日登录.*抽奖.*围巾/s)
})

const minute = 60_000

// 65 minutes read as 01:05:00, and the line disappears once they have passed. An order whose time
// ran out a minute ago never shows it.
test.each([
  [65 * minute, '剩余付款时间 01:05:00'],
  [-minute, undefined],
])('an order that can be paid for %d milliseconds', async (rest, shown) => {
  const order = {
    orderNo: 'Q1',
    mainOrderNo: 'M1',
    autoCancelTime: Date.now() + rest,
    products: [],
  }
  answer(unpaid, { list: [order] })
  await open()
  expect(/剩余付款时间 [\d:]+/.exec(text()!)?.[0]).toBe(shown)
  if (!shown) return
  await settle(rest)
  expect(text()).not.toContain('剩余付款时间')
})

const award = '{"key":"award"}'
const signIn = '{"key":"signIn"}'
const noCampaign = '当前没有正在进行中的活动哦～'

// The columns are the entry, the running campaigns, the expected page and the toast. `mine` as the
// page means that nothing was opened. One campaign opens directly and two open the list. None, or
// a null answer, gives the toast, while a broken link does nothing at all.
test.each<[Partial<MenuEntry>, { id: number }[] | null, string, string?]>([
  [{ menuName: '热门活动', jump: 'null' }, [], '/sp-marketing/hot-active/hotindex'],
  [
    { menuName: '热门活动', jump: '{"key":"signIn"}' },
    [{ id: 5 }],
    '/sp-marketing/sign-in/index?id=5',
  ],
  [{ menuName: '热门活动', jump: '{broken' }, [], mine],
  [{ _isMyShare: true, jump: '' }, [], '/sp-user/share/setting'],
  [{ jump: award }, [{ id: 3 }], '/sp-user/user/trantabledraw?lotteryId=3'],
  [{ jump: award }, [{ id: 3 }, { id: 4 }], '/sp-user/user/trantabledrawList'],
  [{ jump: award }, null, mine, noCampaign],
  [{ jump: signIn }, [{ id: 5 }, { id: 6 }], '/sp-marketing/sign-in/list'],
  [{ jump: signIn }, [], mine, noCampaign],
  [{ jump: '{"key":"route","value":{"route":"/pages/order/list"}}' }, [], '/pages/order/list'],
])('the entry %o with the campaigns %o', async (entry, campaigns, page, message) => {
  const menuList = [{ id: 1, menuName: '入口', ...entry }]
  // The short path `/in_progress` answers for both kinds of campaign, the draws and the sign-ins.
  answer({ [floors]: [{ id: 1, layout: 0, menuList }], '/in_progress': campaigns })
  await open()
  await tap(menuList[0]!.menuName)
  expect(addresses()).toEqual(page === mine ? [mine] : [mine, page])
  expect(toast()).toBe(message)
})

test('a slow campaign does not open over the page that the user has gone to', async () => {
  answer(floors, [{ id: 1, layout: 0, menuList: [{ id: 1, menuName: '抽奖', jump: award }] }])
  await open()
  // The campaign answer arrives only after the order list is open. A single campaign would
  // normally open its own page, so the address list would get a third entry if the tab did not
  // check that it is still in front.
  const release = holdAnswer('/lottery/in_progress')
  await tap('抽奖')
  await tap('我的订单')
  await release([{ id: 3 }])
  expect(addresses()).toEqual([mine, '/pages/order/list'])
})

const alert = (id: number, oldGrade: number, newGrade: number, hasRead = false) => ({
  id,
  oldGrade,
  newGrade,
  hasRead,
})

// Of the four alerts, 1 and 4 are shown and then marked as read. Alert 2 was read before, and
// alert 3, the step to grade 30, is passed over. The phone check is not even requested while a
// grade prompt is open, and the task prompt waits until the phone prompt is closed.
test('the grade, phone and task prompts show one after another', async () => {
  answer({
    [alerts]: [alert(1, 10, 20), alert(2, 10, 20, true), alert(3, 20, 30), alert(4, 20, 10)],
    [phoneCheck]: { needBindPhone: true },
    [tasks]: { hasComplete: true },
  })
  await open()
  await settle(600) // they wait for the tab's own content
  expect(text()).toContain('现成功升为SVIP会员')
  await tap('好的')
  await settle(400)
  expect(text()).toContain('您已成为普通会员！')
  expect(sent(phoneCheck)).toEqual([])

  await tap('好的')
  await settle(400)
  expect(sent('/set_read').map(({ body }) => body)).toEqual(['id=1', 'id=4'])
  expect(text()).toContain('一键绑定')
  expect(text()).not.toContain('任务完成')
  await tap('关闭')
  expect(text()).toContain('任务完成')
})

test('the title row of the order card opens the list', async () => {
  await open()
  await tap('我的订单')
  expect(addresses()).toEqual([mine, '/pages/order/list'])
})

// Styles 0 and 1 list the goods; with style 2 they stay hidden although the answer contains them.
test.each([
  [0, true],
  [1, true],
  [2, false],
])('recommendations of display style %i show goods: %s', async (displayStyle, isShown) => {
  answer('/goods_recommend/list', { displayStyle, list: [{ id: 1, title: '草帽' }], total: 1 })
  await open()
  await settle(1200) // they wait for the tab's own content
  expect(text()!.includes('草帽')).toBe(isShown)
})

// The count of 42 belongs to the user who logged out, so it has to go together with the name and
// the id.
test('after a logout only placeholders are left, and the name opens the login', async () => {
  answer(counts, { 0: { count: 42 } })
  await open()
  logout()
  await settle()
  expect(text()).toMatch(/^用户昵称\s*ID：\s*成长值 0/)
  expect(text()).not.toContain('42')
  await tap('用户昵称')
  expect(addresses()[1]).toContain('/sp-user/user/login')
})

// The answer here is `null`, not an empty list or object, so code that reads fields from it has to
// allow for that.
test('empty answers leave the tab usable', async () => {
  answer('', null)
  await open()
  expect(text()).toContain('我的订单')
})
