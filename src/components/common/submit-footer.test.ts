/*
 * Checks the main button of `SubmitFooter` in its states, the set of buttons shown for various
 * props, and the lock while a click handler is pending.
 */
import { expect, test, vi } from 'vitest'
import { addresses, buttons, mount, settle, tap } from '@tests/support'
import SubmitFooter from './submit-footer.vue'

const show = (props: object) =>
  mount(SubmitFooter, {
    props: { text: '提交', ...props },
    events: ['click', 'disabledClick', 'cancel'],
    slots: { default: () => '合计' },
  })

// `loading` silences the button altogether, even when it is disabled too. `navigateUrl` opens the
// page instead of emitting `click`, and `disabled` prevents that.
test.each([
  [{}, [['click']], []],
  [{ disabled: true }, [['disabledClick']], []],
  [{ loading: true }, [], []],
  [{ loading: true, disabled: true }, [], []],
  [{ navigateUrl: '/pages/order/list' }, [], ['/pages/order/list']],
  [{ navigateUrl: '/pages/order/list', disabled: true }, [['disabledClick']], []],
])('a tap on the main button with %o', async (props, events, opened) => {
  const { emitted } = show(props)
  await tap('提交')
  expect(emitted).toEqual(events)
  expect(addresses()).toEqual(opened)
})

// An image button replaces both text buttons and has no name. For `isCustomer` no button is left,
// but the slot's content stays.
test.each([
  [{ cancelBtnText: '不想送了' }, ['不想送了', '提交']],
  [{ cancelBtnText: '不想送了', btnImage: '/button.png' }, ['']],
  [{ isCustomer: true }, []],
])('with %o there are the buttons %j', (props, names) => {
  const { root } = show(props)
  expect(buttons()).toEqual(names)
  expect(root.textContent).toContain('合计')
})

test('a page that is still sending gets no second tap', async () => {
  // The promise never settles, so the handler counts as still sending however much time passes.
  const onClick = vi.fn(() => new Promise(() => {}))
  show({ onClick })
  await tap('提交')
  await settle(5000)
  await tap('提交')
  expect(onClick).toHaveBeenCalledTimes(1)
})
