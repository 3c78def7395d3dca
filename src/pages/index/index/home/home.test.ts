/*
 * Runs the whole home tab against canned answers, with the clock set to a fixed noon. `answer`
 * sets what a request gets, `holdAnswer` keeps one pending until the function it returns is
 * called, and `sent` lists the requests made, so the tests can order late answers, refreshes and
 * slot changes exactly. The layout cache and the likely slot live in a module and outlast a test,
 * which is why the setup resets them.
 */
import {
  answer,
  button,
  element,
  elements,
  fill,
  holdAnswer,
  logIn,
  mount,
  networkError,
  openPage,
  sent,
  settle,
  tap,
  text,
} from '@tests/support'
import { beforeEach, expect, test, vi } from 'vitest'
import { back, topPage } from '@/kit/pages/stack'
import type { SeckillTag } from '@/service/home'
import { jump, loadTargets } from '@/utils/jump'
import { launchCheck } from '@/utils/launch-check'
import { $updateServerTime } from '@/utils/server-time'
import Home from '../home.vue'
import { cacheLayout, likelySlot } from './layout-cache'

vi.mock('@/utils/jump')
vi.mock('@/kit/timers', async (original) => ({
  ...(await original<object>()),
  // Both resolve without a frame, so work that waits for one isn't held up in the tests.
  beforePaint: async () => {},
  afterPaint: async () => {},
}))

const minute = 60_000
/**
 * Month 4 is May, and 04:00 UTC is 12:00 at UTC+8, the zone in which the slot times are read.
 */
const noon = Date.UTC(2030, 4, 1, 4)

const slot = (id: number, status: number, startTime: string): SeckillTag => ({
  id,
  tagName: startTime.slice(0, 5),
  tips: status === 30 ? '正在抢购' : '即将开始',
  status,
  startTime: `2030-05-01 ${startTime}`,
  endTime: '2030-05-02 00:00:00',
})

const shop = (navName: string) => ({ navigations: [{ id: 1, navName }] })

const config = 'v2/config'
const slots = { tags: [slot(1, 30, '10:00:00'), slot(2, 20, '14:00:00')] }

beforeEach(() => {
  vi.setSystemTime(noon)
  vi.mocked(loadTargets).mockResolvedValue({})
  $updateServerTime(noon)
  answer({
    [config]: shop('包袋'),
    tags: slots,
    goods_list: [{ id: 5, title: '手提包' }],
  })
  // Without this, a test would start with the layout and the slot that the one before it left
  // behind.
  cacheLayout(undefined, { config: undefined, banners: undefined })
  likelySlot.until = 0
})

const open = () => openPage(Home)

async function refresh(home: InstanceType<typeof Home>) {
  void home.init()
  await settle()
}

test('goods do not wait for the configuration, and a refresh drops earlier answers', async () => {
  // The first configuration stays pending while the refresh gets a newer one. Released last, it
  // must not overwrite what is shown.
  const answerLate = holdAnswer(config)
  const home = await open()
  expect(sent('goods_list')).toHaveLength(1)

  answer(config, shop('鞋履'))
  await refresh(home)
  await answerLate(shop('美妆'))
  expect(text()).toContain('鞋履')
  expect(text()).not.toContain('美妆')
  expect(topPage()!.title).toBe('QOV好物商城')
})

test('a failed load can be retried, and a failed refresh keeps the feed', async () => {
  answer({ [config]: networkError, tags: networkError })
  const home = await open()
  expect(text()).toContain('加载失败啦，点击重试')

  // Only the configuration recovers here. The slots still fail, so their area shows a retry of its
  // own, apart from the one for the whole page.
  answer(config, shop('包袋'))
  await tap(element('.home-failed'))
  expect(text()).toContain('包袋')
  expect(text()).toContain('网络链接失败点击重新加载')

  answer('tags', slots)
  await tap(element('.home-slot-area-state'))
  expect(text()).toContain('手提包')

  answer({ [config]: networkError, tags: networkError })
  await refresh(home)
  expect(text()).toContain('包袋')
  expect(text()).toContain('10:00')
})

test('the slots reload when one starts or ends, and the active one stays', async () => {
  await open()
  const activeSlot = () => text('[aria-current]')
  await tap(element('.home-active-index-item:last-child'))
  expect(activeSlot()).toBe('14:00即将开始')

  answer('tags', { tags: [slot(1, 30, '10:00:00'), slot(2, 30, '14:00:00')] })
  // The second slot starts at 14:00, 120 minutes from noon. At 119 minutes nothing may have been
  // requested again; at 121 the reload is done.
  await settle(119 * minute)
  expect(sent('tags')).toHaveLength(1)
  await settle(2 * minute)
  expect(activeSlot()).toBe('14:00正在抢购')
  expect([sent('tags').length, sent('goods_list').length]).toEqual([2, 2])

  answer('tags', { tags: [slot(1, 30, '10:00:00')] })
  // 121 + 600 minutes after noon is 00:01, just past the end of the slots at midnight. The active
  // slot is missing from the new answer, so the goods of the remaining one are requested.
  await settle(10 * 60 * minute)
  expect(text()).toMatch(/10:00\s*正在抢购/)
  expect(sent('goods_list')).toHaveLength(3)
})

test('a slot that starts during a refresh does not replace it', async () => {
  const home = await open()
  // Two seconds before 14:00. The held refresh spans the start of the slot, and the four seconds
  // that follow must not add a third request for the slots.
  await settle(2 * 60 * minute - 2000)
  const release = holdAnswer('tags')
  await refresh(home)
  await settle(4000)
  await release(slots)
  expect(sent('tags')).toHaveLength(2)
  // At noon the first slot was chosen. This close to 14:00 the second one is, although its status
  // in the answer still says that it is to come.
  expect(sent('goods_list').at(-1)!.data.seckillId).toBe('2')
})

test.each([
  ['before its time', '2030-05-01 12:00:10', true, false],
  ['in its time', '2030-05-01 11:00:00', true, true],
  ['when it is off', '2030-05-01 11:00:00', false, false],
])('the home is grey %s', async (_, start, enable, isGray) => {
  const homeGray = { enable, range: [start, '2030-05-01 12:01:00'] }
  answer(config, { styleJson: JSON.stringify({ homeGray }) })
  await open()
  const layer = () => elements('.home-gray-layer').length > 0
  expect(layer()).toBe(isGray)
  // The range ends at 12:01:00. At 12:00:30 both starting times have passed, so only `enable`
  // decides; at 12:01:30 the range is over.
  await settle(30_000)
  expect(layer()).toBe(enable)
  await settle(minute)
  expect(layer()).toBe(false)
})

const decodePicture = vi.spyOn(HTMLImageElement.prototype, 'decode').mockResolvedValue()

const popup = { id: 3, timeInterval: 1, image: 'a.jpg', jump: '{"key":"nav"}', closeType: 0 }

test('the popup shows only to a logged-in user, and its picture follows the link', async () => {
  answer('pop/get', [popup])
  const home = await open()
  expect(sent('pop/get')).toHaveLength(0)

  // The first picture fails to decode, so no popup may appear. The refresh tries again, and the
  // default mock lets that one through.
  decodePicture.mockRejectedValueOnce(new Error())
  logIn()
  await settle()
  expect(elements('.promo-popup')).toEqual([])

  await refresh(home)
  const picture = element('.promo-popup button')
  await tap(picture)
  expect(sent('pop/click')).toHaveLength(1)
  expect(vi.mocked(jump).mock.lastCall![0]).toBe(popup.jump)
  expect(elements('.promo-popup')).toEqual([])
})

test('the popup waits until the dialogs of the start have been answered', async () => {
  logIn()
  answer('pop/get', [popup])
  answer('/logoff/alert', [{ id: 1, status: 2, remark: '还有未完成的订单' }])
  // Not awaited, because the dialog is answered only further down.
  void launchCheck({ skipUpdate: true })
  await open()
  expect(elements('.promo-popup')).toEqual([])
  await tap('知道了')
  expect(elements('.promo-popup')).toHaveLength(1)
})

test('an unopened lucky bag suppresses the popup', async () => {
  logIn()
  answer('index/lottery', { lotteryId: 1, luckyNo: '8' })
  await open()
  expect(sent('pop/get')).toHaveLength(0)
})

test('eight quick taps on the hidden corner open the web debugger, which takes only web addresses', async () => {
  await open()
  await settle(100)

  async function tapCorner(times: number) {
    for (let taps = 0; taps < times; taps++) await tap(element('.home-end-mark > b'))
  }

  async function enterAddress(address: string) {
    await tapCorner(8)
    await tap('输入')
    await fill({ 'https://': address })
    await tap('确认')
    // Also long enough for a run of taps to lapse, so the next eight start from zero.
    await settle(2000)
  }

  // Seven taps and, after a pause, one more make eight in total but not in one run.
  await tapCorner(7)
  await settle(2000)
  await tapCorner(1)
  expect(button('输入')).toBeUndefined()

  vi.mocked(jump).mockClear()
  await enterAddress('javascript:alert(1)')
  await enterAddress('')
  await enterAddress(' https://a.cn/?b=1%25 ')
  // The spaces around the address are dropped, and encoding it whole turns its `%25` into `%2525`.
  // The two entries before it must not cause a jump.
  const url = encodeURIComponent('https://a.cn/?b=1%25')
  expect(vi.mocked(jump).mock.calls).toEqual([[{ key: 'h5', value: { url } }]])
})

test('the cached layout shows at once, but not to another user', async () => {
  await open()
  back()
  await settle(1000)
  // From here on no answer arrives, so what the tab shows can come only from the cache. Goods are
  // never part of it.
  answer('', new Promise(() => {}))
  await open()
  expect(text()).toContain('包袋')
  expect(text()).not.toContain('手提包')

  // The cache is bound to the user's id, and logging in changes that.
  logIn()
  back()
  await settle(1000)
  await open()
  expect(text()).not.toContain('包袋')
})

test('slots that arrive after the user has left the tab are dropped', async () => {
  // The goods request follows the slots here, as no likely slot is known. It must not be sent for
  // a feed that is gone.
  const release = holdAnswer('tags')
  const { unmount } = mount(Home)
  await settle()
  unmount()
  await release(slots)
  expect(sent('goods_list')).toEqual([])
})

// The first load leaves slot 1 as the likely one, so the second asks for its goods before the
// slots arrive. If slot 1 is confirmed, that request is enough; if slot 7 runs instead, a third
// one follows.
test.each([
  { running: 1, requested: ['1', '1'] },
  { running: 7, requested: ['1', '1', '7'] },
])(
  'a second load asks for the goods with the slots: $requested',
  async ({ running, requested }) => {
    const home = await open()
    const release = holdAnswer('tags')
    await refresh(home)
    expect(sent('goods_list')).toHaveLength(2)

    await release({ tags: [slot(running, 30, '10:00:00')] })
    expect(sent('goods_list').map(({ data }) => data.seckillId)).toEqual(requested)
  },
)
