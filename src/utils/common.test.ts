/*
 * Checks three helpers: the user and channel added to shared links, the two kinds of throttling,
 * and the launch of a mini program. The link tests set the user and channel in the shared state
 * first, and the launch tests work on a shared `host` that is set up anew before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { store } from '@/framework/store'
import { feedback } from '@/kit/feedback'
import { host } from '@/kit/host'
import { changeCurrentUser } from '@/service/user/app'
import { $addUidChannel, $openMiniProgram, $throttle } from './common'

// An old `uid` is replaced in its place, and a channel of '' or '0' adds nothing. Of a repeated
// name the last value wins at the first position: `2=b&1=a&2=c` becomes `2=c&1=a`. With nothing to
// add, the link stays as it was, even a bare `b`.
test.each([
  [7, '12', 'pages/x/y?a=1&b', 'pages/x/y?a=1&b=&uid=7&qovch=12'],
  [7, '', 'pages/x/y?uid=3&c=2', 'pages/x/y?uid=7&c=2'],
  [7, '0', 'pages/x/y', 'pages/x/y?uid=7'],
  [undefined, '12', 'https://x.cn/?2=b&1=a&2=c', 'https://x.cn/?2=c&1=a&qovch=12'],
  [7, '', 'https://x.cn/?a=b=c&d=%26?e=1', 'https://x.cn/?a=b&d=%26&uid=7'],
  [undefined, '', 'pages/x/y?a=1&b', 'pages/x/y?a=1&b'],
  [7, '12', '', ''],
])('user %s in the shop "%s" shares %s as %s', (uid, id, link, shared) => {
  changeCurrentUser({ uid })
  store.setQovChannel({ ...store.user.qovChannel, id })
  expect($addUidChannel(link)).toBe(shared)
})

// With leading, the call at 0 runs at once, the one at 100 is dropped and the one at 600 runs.
// Without it, each call restarts the wait, so only the last runs, at 200 + 500.
test.each([
  [true, [0, 100, 600], [0, 600]],
  [false, [0, 100, 200], [700]],
])('a handler throttled with leading %s, called at %o, runs at %o', (leading, calls, runs) => {
  vi.useFakeTimers()
  const start = Date.now()
  const ran: [number, number, object][] = []
  const owner = {
    handle: $throttle(
      function (this: object, call: number) {
        ran.push([Date.now() - start, call, this])
      },
      500,
      leading,
    ),
  }
  for (const call of calls) setTimeout(() => owner.handle(call), call)
  vi.runAllTimers()
  expect(ran.map(([time]) => time)).toEqual(runs)
  // The last run must keep both the argument and the `this` of its own call.
  expect(ran.at(-1)).toEqual([runs.at(-1), calls.at(-1), owner])
  vi.useRealTimers()
})

const launchMiniProgram = vi.fn()

beforeEach(() => {
  launchMiniProgram.mockReset().mockRejectedValue('refused')
  Object.assign(host, { isInstalled: () => true, launchMiniProgram })
  vi.spyOn(console, 'info').mockImplementation(() => {})
})

test.each([
  [undefined, { id: 'gh_sandbox00000', path: 'pages/index/index', type: 2 }],
  [
    { originId: 'gh_1', miniPath: 'a/b', type: 0 },
    { id: 'gh_1', path: 'a/b', type: 0 },
  ],
])('the mini program for %o', (request, program) => {
  $openMiniProgram(request)
  expect(launchMiniProgram).toHaveBeenCalledWith(program)
})

test.each([{ isInstalled: () => false }, { launchMiniProgram: undefined }])(
  'a phone without the messenger app shows a toast: %o',
  (phone) => {
    feedback.toast = null
    Object.assign(host, phone)
    $openMiniProgram()
    expect(launchMiniProgram).not.toHaveBeenCalled()
    expect(feedback.toast).toEqual({ title: '未检测到weixin应用' })
  },
)
