import { createApp, h, nextTick } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import QovButton from './button.vue'

const onParentClick = vi.fn()
const errorHandler = vi.fn()

function show(props: object) {
  const app = createApp({ render: () => h('div', { onClick: onParentClick }, h(QovButton, props)) })
  app.config.errorHandler = errorHandler
  const root = document.createElement('div')
  app.mount(root)
  return root.querySelector('button')!
}

async function tapAfter(milliseconds: number, button: HTMLButtonElement) {
  vi.advanceTimersByTime(milliseconds)
  button.click()
  await nextTick()
}

const isBusy = (button: HTMLButtonElement) => button.hasAttribute('aria-busy')

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
})

afterEach(() => expect(onParentClick).not.toHaveBeenCalled())

test.each([
  [{}, 1, 2],
  [{ throttleTime: '200' }, 2, 3],
  [{ disabled: true }, 0, 0],
  [{ loading: true }, 0, 0],
])('with %o a second tap after 300 ms, a third after 1200', async (props, soon, later) => {
  const onClick = vi.fn()
  const button = show({ ...props, onClick })
  await tapAfter(0, button)
  await tapAfter(300, button)
  expect(onClick).toHaveBeenCalledTimes(soon)
  await tapAfter(900, button)
  expect(onClick).toHaveBeenCalledTimes(later)
})

test('busy until the handler is done', async () => {
  let finish = () => {}
  const onClick = vi.fn(() => new Promise<void>((resolve) => (finish = resolve)))
  const button = show({ onClick })
  await tapAfter(0, button)
  expect(isBusy(button)).toBe(true)
  await tapAfter(7000, button)
  expect(onClick).toHaveBeenCalledTimes(1)

  finish()
  await vi.waitFor(() => expect(isBusy(button)).toBe(false))
  await tapAfter(0, button)
  expect(onClick).toHaveBeenCalledTimes(2)
})

test('an error of the handler is reported once and frees the button', async () => {
  const onClick = vi.fn().mockRejectedValueOnce('late').mockThrowOnce('at once')
  const button = show({ onClick })
  await tapAfter(0, button)
  await vi.waitFor(() => expect(isBusy(button)).toBe(false))
  await tapAfter(2000, button)
  await vi.waitFor(() => expect(isBusy(button)).toBe(false))
  expect(errorHandler.mock.calls.map(([error]) => error)).toEqual(['late', 'at once'])
})
