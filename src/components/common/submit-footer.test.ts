import { beforeEach, expect, test, vi } from 'vitest'
import SubmitFooter from './submit-footer.vue'
import { showControl } from './test-control'

const $push = vi.fn()
const events = ['click', 'disabledClick', 'cancel']

const show = (props: object) =>
  showControl(SubmitFooter, {
    props: { text: '提交', ...props },
    events,
    slots: { default: () => '合计' },
    helpers: { $push },
  })

beforeEach(() => $push.mockClear())

test.each([
  [{}, [['click']], []],
  [{ disabled: true }, [['disabledClick']], []],
  [{ loading: true }, [], []],
  [{ loading: true, disabled: true }, [], []],
  [{ navigateUrl: '/pages/order/list' }, [], ['/pages/order/list']],
  [{ navigateUrl: '/pages/order/list', disabled: true }, [['disabledClick']], []],
])('a tap on the main button with %o', async (props, reported, opened) => {
  const { tap, told } = show(props)
  await new Promise((resolve) => setTimeout(resolve, 2)) // a tap in the moment of mounting is lost
  await tap('提交')
  expect(told).toEqual(reported)
  expect($push.mock.calls.flat()).toEqual(opened)
})

test.each([
  [{ cancelBtnText: '不想送了' }, ['不想送了', '提交']],
  [{ cancelBtnText: '不想送了', btnImage: '/button.png' }, ['']],
  [{ isCustomer: true }, []],
])('with %o there are the buttons %j', (props, buttons) => {
  const { texts, root } = show(props)
  expect(texts()).toEqual(buttons)
  expect(root.textContent).toContain('合计')
})

test('a page that is still sending gets no second tap', async () => {
  vi.useFakeTimers()
  const onClick = vi.fn(() => new Promise(() => {}))
  const { tap } = show({ onClick })
  await tap('提交')
  vi.advanceTimersByTime(5000)
  await tap('提交')
  expect(onClick).toHaveBeenCalledTimes(1)
})
