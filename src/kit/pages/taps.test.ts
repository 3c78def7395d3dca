/*
 * Checks which clicks the capturing listener in `taps` lets through. Changes come from the stack
 * or from direct calls, and the tests move the clock with `settle` before sending clicks at chosen
 * places and times. The module remembers its last tap, even across tests, so the order of taps
 * decides each result.
 */
import { beforeEach, expect, test } from 'vitest'
import { addresses, openPage, settle } from '@tests/support'
import { back, closeOnBack } from './stack'
import { hasChanged, hasSurprised } from './taps'

const button = { x: 195, y: 800 }
/**
 * This is 135 pixels from `button`, well beyond the 20 within which taps count as one place.
 */
const elsewhere = { x: 60, y: 800 }
const blank = { render: () => null }

/** Lifts a finger; tells whether the tap has reached what it hit. */
function tap(
  place = button,
  target: Element = document.body,
  time = performance.now(),
  detail = 1,
) {
  const { x: clientX, y: clientY } = place
  const init = { bubbles: true, cancelable: true, clientX, clientY, detail }
  // Fingers have a clock of their own.
  const event = Object.defineProperty(new MouseEvent('click', init), 'timeStamp', { value: time })
  // False means that `preventDefault` was called, which is how `dropStray` refuses a tap.
  return target.dispatchEvent(event)
}

const openPopup = () => closeOnBack(() => {})

let begin = 0

/** Each test has a new clock, but the last tap of the test before is remembered. */
beforeEach(async () => {
  await settle((begin += 10_000))
  await openPage(blank)
  // Outlasts the 500 ms pause of the page just opened, so that a test's first tap counts.
  await settle(1000)
})

test.each([
  ['a page', () => openPage(blank)],
  ['a popup', openPopup],
  ['other controls', hasChanged],
])('%s that has appeared ignores the last place until one could look', async (_name, open) => {
  expect(tap()).toBe(true)
  await settle(2000)
  await open()
  // Counted from the change, these taps come at 350, 800 and 900 ms. A refused tap starts the half
  // second again, so the one at 800 is still too early: 350 + 500 is 850.
  for (const gap of [350, 450, 100]) {
    await settle(gap)
    expect(tap()).toBe(false)
  }
  expect(tap(elsewhere)).toBe(true)
  expect(tap()).toBe(true)
})

test('who has tapped on what is new may go on there at once', async () => {
  tap()
  openPopup()
  for (let count = 0; count < 3; count++) {
    await settle(160)
    expect(tap(elsewhere)).toBe(true)
  }
})

test('slow taps on a new button are ignored at most once', async () => {
  tap()
  openPopup()
  await settle(270)
  expect(tap()).toBe(false)
  for (let count = 0; count < 3; count++) {
    await settle(700)
    expect(tap()).toBe(true)
  }
})

test.each([
  [250, [true, false, true, false]],
  [400, [true, true, true, true]],
])('back arrow taps every %i ms leave a page: %o', async (gap, leaves) => {
  const arrow = document.createElement('button')
  arrow.setAttribute('aria-label', '返回')
  arrow.onclick = () => void back(1, 'header')
  document.body.append(arrow)
  for (let opened = 0; opened < leaves.length; opened++) await openPage(blank)
  await settle(1000)
  // Leaving a page starts a pause of 300 ms, which a refused tap does not extend. With a gap of
  // 250, the taps at 250 and 750 are refused, but the one at 500 leaves a page.
  for (const isLeft of leaves) {
    const before = addresses().length
    tap(button, arrow)
    expect(before - addresses().length).toBe(Number(isLeft))
    await settle(gap)
  }
  arrow.remove()
})

test('a closed popup leaves its page, which ignores only a double tap', async () => {
  const close = openPopup()
  await settle(1000)
  tap()
  close()
  await settle(120)
  expect(tap()).toBe(false)
  await settle(250)
  expect(tap()).toBe(true)
  await settle(100)
  expect(tap()).toBe(true)
})

test('a click without a finger counts, and so does the one that a label passes on', () => {
  tap()
  openPopup()
  expect(tap(), 'at the same moment').toBe(true)
  expect(tap(button, document.body, performance.now() + 100, 0)).toBe(true)
})

test('what has changed takes no tap that a busy phone hands over late; beside it, all count', async () => {
  const strip = document.createElement('div')
  document.body.append(strip)
  const time = performance.now()
  await settle(300)
  hasChanged(strip)
  expect(tap(button, document.body, time)).toBe(true)
  // Stamped 250 ms before the strip changed, so it is refused although it is far from the last
  // tap.
  expect(tap(elsewhere, strip, time + 50)).toBe(false)
  strip.remove()
})

test('a popup that opens by itself takes no tap that was meant for its page', async () => {
  const popup = document.createElement('div')
  document.body.append(popup)
  openPopup()
  hasSurprised(popup)
  await settle(200)
  // The popup's change is dated 300 ms ahead, so at 200 a tap is refused wherever it lands.
  expect(tap(elsewhere, popup)).toBe(false)
  await settle(200)
  expect(tap(button, popup)).toBe(true)
  popup.remove()
})
