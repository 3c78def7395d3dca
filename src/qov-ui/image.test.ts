import { createApp, h, nextTick, shallowReactive } from 'vue'
import { expect, test, vi } from 'vitest'
import { installFramework } from '@/framework/install'
import { requestHooks } from '@/utils/init-hooks'
import QovImage from './image.vue'

function show(given: object) {
  const heard = { onLoad: vi.fn(), onError: vi.fn() }
  const props = shallowReactive<Record<string, unknown>>({ ...given, ...heard })
  const app = createApp({ render: () => h(QovImage, props) })
  installFramework(app, { hooks: requestHooks })
  const root = document.createElement('div')
  app.mount(root)
  const frame = () => root.firstElementChild as HTMLElement

  async function tell(event: 'load' | 'error') {
    frame().dispatchEvent(new Event(event))
    await nextTick()
  }
  return { props, frame, tell, ...heard }
}

const isWaiting = (frame: HTMLElement) => frame.classList.contains('is-waiting')

test.each([
  [{ src: '/oss/a.webp', width: 200, height: '100' }, '/oss/a.webp?imageView2/2/w/300/h/150'],
  [{ src: '/oss/a.webp', height: 100 }, '/oss/a.webp?imageView2/2/h/150'],
  [{ src: '/oss/a.webp' }, '/oss/a.webp'],
  [{ src: null }, null],
])('%o asks for %s', (props, address) => {
  expect(show(props).frame().getAttribute('src')).toBe(address)
})

test('the ground stays until the picture is there', async () => {
  const { frame, tell, onLoad } = show({ src: '/a.webp' })
  expect(isWaiting(frame())).toBe(true)
  await tell('load')
  expect(isWaiting(frame())).toBe(false)
  expect(onLoad).toHaveBeenCalledOnce()
})

test('a picture that fails leaves its ground and its name, and another one gets its chance', async () => {
  const { frame, tell, props, onError } = show({ src: '/gone.webp', alt: '手提包', width: 176 })
  await tell('error')
  expect(onError).toHaveBeenCalledOnce()
  expect(frame().tagName).toBe('SPAN')
  expect(frame().getAttribute('aria-label')).toBe('手提包')
  expect(isWaiting(frame())).toBe(true)

  props.src = '/there.webp'
  await nextTick()
  await tell('load')
  expect(frame().getAttribute('src')).toBe('/there.webp')
  expect(isWaiting(frame())).toBe(false)
})

test('what the address tells of a picture keeps its room free', () => {
  const sized = '/oss/picture/sized/w750h1000/a.webp'
  expect(show({ src: sized, mode: 'widthFix' }).frame().style.aspectRatio).toBe('750 / 1000')
})
