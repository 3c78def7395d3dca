/*
 * Checks the address that the image component requests and what it shows before, during and after
 * loading. The tests fire the `load` and `error` events themselves through `show`, which also
 * returns the props, so that a test can change the address of a mounted image.
 */
import { expect, test, vi } from 'vitest'
import { mount, settle } from '@tests/support'
import QovImage from './image.vue'

function show(given: object) {
  const listeners = { onLoad: vi.fn(), onError: vi.fn() }
  const { root, props } = mount(QovImage, { props: { ...given, ...listeners } })
  // Looked up anew on each call, because a failure replaces the picture with another element and a
  // kept reference would go stale.
  const frame = () => root.firstElementChild as HTMLElement

  function fire(event: 'load' | 'error') {
    frame().dispatchEvent(new Event(event))
    return settle()
  }
  return { props, frame, fire, ...listeners }
}

const showsPlaceholder = (frame: HTMLElement) => frame.classList.contains('is-placeholder')

// Sizes are requested at 1.5 times the given value: 200 becomes 300 and the text '100' becomes
// 150. A missing width is left out of the address, and without any size the address stays as it
// is.
test.each([
  [{ src: '/oss/a.webp', width: 200, height: '100' }, '/oss/a.webp?imageView2/2/w/300/h/150'],
  [{ src: '/oss/a.webp', height: 100 }, '/oss/a.webp?imageView2/2/h/150'],
  [{ src: '/oss/a.webp' }, '/oss/a.webp'],
  [{ src: null }, null],
])('%o requests %s', (props, address) => {
  expect(show(props).frame().getAttribute('src')).toBe(address)
})

test('the placeholder stays until the picture has loaded', async () => {
  const { frame, fire, onLoad } = show({ src: '/a.webp' })
  expect(showsPlaceholder(frame())).toBe(true)
  await fire('load')
  expect(showsPlaceholder(frame())).toBe(false)
  expect(onLoad).toHaveBeenCalledOnce()
})

// After the error a `SPAN` stands in for the picture and carries its `alt` text as a label. The
// failure must not stick: a new `src` has to bring a picture back that can load.
test('a failed picture keeps its placeholder and name, and a new address loads again', async () => {
  const { frame, fire, props, onError } = show({ src: '/gone.webp', alt: '手提包', width: 176 })
  await fire('error')
  expect(onError).toHaveBeenCalledOnce()
  expect(frame().tagName).toBe('SPAN')
  expect(frame().getAttribute('aria-label')).toBe('手提包')
  expect(showsPlaceholder(frame())).toBe(true)

  props.src = '/there.webp'
  await settle()
  await fire('load')
  expect(frame().getAttribute('src')).toBe('/there.webp')
  expect(showsPlaceholder(frame())).toBe(false)
})

// The `w750h1000` in the path gives the ratio before anything has loaded, so the layout does not
// jump when the picture arrives.
test('a size in the address reserves the space', () => {
  const sized = '/oss/picture/sized/w750h1000/a.webp'
  expect(show({ src: sized, mode: 'widthFix' }).frame().style.aspectRatio).toBe('750 / 1000')
})
