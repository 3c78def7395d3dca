/*
 * Runs a page inside the real app start and page stack, with only the HTTP layer answered by the
 * test. `testPage` is called while a test file is being collected, because it registers a
 * `beforeEach`: that hook restores the user, the stack, the toast and the answers. A test then
 * sets `answer`, calls `open`, acts through `fill` and `tap`, and reads `sent`, `toast` and
 * `addresses`.
 */
import { beforeEach, vi } from 'vitest'
import type { Component } from 'vue'
import { installFramework } from '@/framework/install'
import { feedback } from '@/kit/feedback'
import { request } from '@/kit/http'
import { pages, push, relaunch, topPage } from '@/kit/pages/stack'
import { startApp } from '@/kit/start'
import { changeCurrentUser } from '@/service/user/app'
import { requestHooks } from '@/utils/init-hooks'
import { installShares } from '@/utils/wx-share'
import { installGlobalComponents } from '../global'

const home = '/pages/index/index'

/**
 * Opens a page over another one, in an app whose other pages are blank. The test mocks `@/kit/http`;
 * `sent` holds the last word of each path that is asked, with the body.
 */
export function testPage(path: string, page: Component, others: string[] = []) {
  const init = vi.fn()
  const sent: [string, unknown][] = []
  const test = {
    sent,
    /** The method that the page below offers. */
    init,
    // Gets the last word of the path. A test may replace it at any time, since it is looked up for
    // each request, and may return a promise to delay the response.
    answer: (_name: string): unknown => ({ code: 0 }),

    async open(query = '') {
      await push(home)
      await push(path + query)
      await test.settle()
    },

    async fill(values: Record<string, string>) {
      for (const [label, value] of Object.entries(values)) {
        const input = elements<HTMLInputElement>('input').find(
          (field) => field.getAttribute('aria-label') === label,
        )!
        input.value = value
        // Setting `value` from a script fires no event, so the page would not notice the text.
        input.dispatchEvent(new Event('input'))
      }
      await test.settle()
    },

    async tap(text: string) {
      await test.settle(1) // a button doesn't hear a tap from the moment in which it came
      const buttons = elements('button')
      buttons.findLast(({ textContent }) => textContent.trim() === text)!.click()
      await test.settle()
    },

    // Needs the fake timers that `beforeEach` installs; it also lets pending promises run.
    settle: (milliseconds = 0) => vi.advanceTimersByTimeAsync(milliseconds),
    toast: () => feedback.toast?.title,
    addresses: () => pages.slice(1).map(({ fullPath }) => fullPath),
  }

  // Searches the top page only, so equal buttons on the pages below are never hit.
  const elements = <Kind extends HTMLElement>(selector: string) => [
    ...(topPage()!.view!.$el as HTMLElement).querySelectorAll<Kind>(selector),
  ]

  // The blank pages share one `init`, so a test can see whether the page on top called back to the
  // one below.
  const blank = async () => ({ default: { methods: { init }, render: () => null } })
  const blanks = [home, ...others]
  document.body.innerHTML = '<div id="app"></div>'
  startApp({
    routes: [...blanks, path].map((route) => ({ path: route, window: {} })),
    entryPagePath: home.slice(1),
    loaders: {
      ...Object.fromEntries(blanks.map((route) => [route, blank])),
      // Placed after the blanks, so the page under test wins if its path is also among `others`.
      [path]: async () => ({ default: page }),
    },
    handlers: {},
    install(app) {
      installGlobalComponents(app)
      installFramework(app, { hooks: requestHooks })
      installShares(app)
      // Errors in components end here instead of failing the test, so a test must check their
      // effects.
      app.config.errorHandler = () => {}
    },
  })

  beforeEach(async () => {
    vi.useFakeTimers()
    vi.spyOn(console, 'info').mockImplementation(() => {})
    changeCurrentUser({ token: 'T1', uid: 7, userPhone: '10000006021' })
    await relaunch(home)
    init.mockClear()
    feedback.toast = null
    test.answer = () => ({ code: 0 })
    vi.mocked(request).mockImplementation(async ({ url, body }) => {
      const name = url.split('/').at(-1)!
      if (name !== 'userinfo') sent.push([name, body])
      // The answer passes through JSON as a real body would: properties that are `undefined`
      // disappear.
      return { status: 200, text: JSON.stringify(await test.answer(name)), header: () => null }
    })
    // Emptied in place, because `test.sent` is this very array, and last, so that requests made
    // while resetting don't count.
    sent.length = 0
  })

  return test
}
