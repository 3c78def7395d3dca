/*
 * Plays page hooks and background events to the dwell time mixin under a fake clock, and collects
 * the seconds that it reports.
 */
import { defineComponent } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { bus } from '@/kit/bus'
import { callHook } from '@/kit/pages/hooks'
import { openPage } from '@tests/support'
import pageDwellTime from './page-dwell-time'

let reports: number[] = []

const HomePage = defineComponent({
  mixins: [pageDwellTime],
  methods: {
    reportStayTime() {
      reports.push(this.stayTime)
      // A startTime of 0 is what keeps endStay from reporting the same stay again.
      this.stayTime = this.startTime = 0
    },
  },
  render: () => null,
})

let page: InstanceType<typeof HomePage>

const seconds = (count: number) => vi.advanceTimersByTime(count * 1000)

function cover() {
  callHook(page, 'onHide')
  // onHide decides in a timeout, which has to run before the clock moves on.
  vi.advanceTimersByTime(0)
}

function leaveApp() {
  bus.emit('appBackgroundChange', { inBackground: true })
  cover()
}

beforeEach(async () => {
  reports = []
  page = await openPage(HomePage)
})

test('reports whole seconds when another page opens, and not again on unload', () => {
  seconds(59.9)
  cover()
  seconds(30)
  callHook(page, 'onUnload')
  expect(reports).toEqual([59])
})

test('a visible page reports on unload, even when it was hidden just before', () => {
  seconds(5)
  callHook(page, 'onHide')
  callHook(page, 'onUnload')
  // Lets the timeout of onHide run late; it finds nothing left to report.
  seconds(1)
  expect(reports).toEqual([5])
})

test('the time in the background does not count', () => {
  seconds(10)
  leaveApp()
  seconds(90)
  callHook(page, 'onShow')
  // The return moved startTime forward by the 90 seconds away, so 10 + 10 are counted.
  seconds(10)
  cover()
  expect(reports).toEqual([20])
  expect(localStorage).toHaveLength(0)
})

test('a page that was covered once measures again on each show', () => {
  cover()
  callHook(page, 'onShow')
  seconds(3)
  // The first cover has removed the background listener, so leaving now ends the stay at 3 and the
  // next show starts anew.
  leaveApp()
  seconds(90)
  callHook(page, 'onShow')
  seconds(4)
  cover()
  expect(reports).toEqual([0, 3, 4])
})
