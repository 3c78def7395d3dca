import { beforeEach, expect, test } from 'vitest'
import { addresses, openPage, settle } from '@tests/support'
import { back, closeOnBack } from './stack'
import { hasChanged } from './taps'

const button = { x: 195, y: 800 }
const elsewhere = { x: 60, y: 800 }
const blank = { render: () => null }

/** Sends a finger's events, which have a clock of their own. */
function send(type: string, { x, y } = button, timeStamp = performance.now(), detail = 1) {
  const Kind = type === 'pointerdown' ? PointerEvent : MouseEvent
  const init = { bubbles: true, cancelable: true, clientX: x, clientY: y, detail, isPrimary: true }
  const event = new Kind(type, init)
  return Object.defineProperty(event, 'timeStamp', { value: timeStamp })
}

/** Lifts a finger; tells whether the tap has reached what it hit. */
function tap(place = button, target: Element = document.body) {
  target.dispatchEvent(send('pointerdown', place, performance.now() - 20))
  return target.dispatchEvent(send('click', place))
}

let begin = 0

/** Each test has a new clock, but the fingers of the test before are remembered. */
beforeEach(() => settle((begin += 10_000)))

const openPopup = () => closeOnBack(() => {})

test.each([
  ['a page', () => openPage(blank)],
  ['a popup', openPopup],
])('taps do not go on to %s that has opened', async (_name, open) => {
  await openPage(blank)
  await settle(50)
  expect(tap()).toBe(true)
  await open()
  for (const gap of [120, 450, 450, 250]) {
    await settle(gap)
    expect(tap()).toBe(false)
  }
  expect(tap(elsewhere)).toBe(true)
  await settle(550)
  expect(tap()).toBe(true)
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
  await settle(50)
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
  await settle(50)
  tap()
  close()
  await settle(120)
  expect(tap()).toBe(false)
  await settle(250)
  expect(tap()).toBe(true)
  await settle(100)
  expect(tap()).toBe(true)
})

test('quick taps on an unchanged screen all count, and so does a click without a finger', async () => {
  await openPage(blank)
  for (let count = 0; count < 5; count++) {
    await settle(100)
    expect(tap()).toBe(true)
  }
  openPopup()
  expect(document.body.dispatchEvent(send('click', button, performance.now(), 0))).toBe(true)
})

test('a busy phone hands over the taps late, before or after a popup has opened', async () => {
  await openPage(blank)
  await settle(2000)
  const start = performance.now() - 1500
  const popup = document.createElement('div')
  const down = (target: Element, time: number) =>
    target.dispatchEvent(send('pointerdown', button, start + time))
  const lift = (target: Element, time: number) =>
    target.dispatchEvent(send('click', button, start + time + 50))

  down(document.body, 0)
  down(document.body, 600)
  expect(lift(document.body, 0)).toBe(true)
  openPopup()
  document.body.append(popup)
  expect(lift(popup, 600)).toBe(false)
  down(popup, 1200)
  expect(lift(popup, 1200)).toBe(false)
  popup.remove()
})

test('a finger that waits for a slow answer may rest longer between its taps', async () => {
  await openPage(blank)
  await settle(50)
  for (const gap of [700, 200]) {
    expect(tap()).toBe(true)
    await settle(gap)
  }
  await openPage(blank)
  for (const gap of [500, 700, 1050]) {
    await settle(gap)
    expect(tap()).toBe(gap > 1000)
  }
})

test('a button that appears under a tapping finger waits for its pause', async () => {
  await openPage(blank)
  await settle(50)
  expect(tap()).toBe(true)
  const button = document.createElement('button')
  document.body.append(button)
  hasChanged(button)
  for (const gap of [250, 450, 550]) {
    await settle(gap)
    expect(tap(undefined, button)).toBe(gap > 500)
  }
  button.remove()
})

test('what has moved on a busy phone takes no earlier tap; beside it, all taps count', async () => {
  await openPage(blank)
  await settle(50)
  const strip = document.createElement('div')
  document.body.append(strip)
  const start = performance.now()
  await settle(300)
  hasChanged(strip)
  for (const target of [document.body, strip]) {
    target.dispatchEvent(send('pointerdown', button, start))
    const reaches = target.dispatchEvent(send('click', button, start + 50))
    expect(reaches).toBe(target !== strip)
    await settle(1000)
  }
  strip.remove()
})

test("a label's click reaches its field, although the label has opened a popup", async () => {
  await openPage(blank)
  await settle(50)
  tap()
  openPopup()
  expect(document.body.dispatchEvent(send('click'))).toBe(true)
})

test('a finger may lift from what it came down on, although something has opened beside it', async () => {
  await openPage(blank)
  await settle(50)
  document.body.dispatchEvent(send('pointerdown'))
  await settle(30)
  openPopup()
  await settle(30)
  expect(document.body.dispatchEvent(send('click'))).toBe(true)
})
