/*
 * Checks the dialogs by what a user can do: tap a named button, press the back key, or follow a
 * link and return. `ModalTip` and `CommonPopup` are opened through `value` and ask to be closed
 * with an `input` event, whereas `ModalPopup` is driven by its `show` and `hide` methods. The
 * order of the emitted events is part of what is checked.
 */
import { expect, test, vi } from 'vitest'
import { back } from '@/kit/pages/stack'
import { addresses, buttons, deferred, mount, settle, tap } from '@tests/support'
import CommonPopup from './common-popup.vue'
import ModalPopup from './modal-popup.vue'
import ModalTip from './modal-tip.vue'

/**
 * The event with which a dialog asks its parent to set `value` to false.
 */
const hidden = ['input', false]

const showDialog = (props: object) =>
  mount(ModalTip, {
    props: { value: true, ...props },
    events: ['input', 'confirm', 'cancel', 'close'],
  })

// Each row holds the props, the button names in order, the button tapped and the events. Hiding
// comes before the button's own event. With `isCloseConfirm: false`, confirm and close leave the
// dialog open, but cancel still hides it.
test.each([
  [{}, ['取消', '确认'], '确认', [hidden, ['confirm']]],
  [{}, ['取消', '确认'], '取消', [hidden, ['cancel']]],
  [{ isCloseConfirm: false }, ['取消', '确认'], '取消', [hidden, ['cancel']]],
  [{ isCloseConfirm: false }, ['取消', '确认'], '确认', [['confirm']]],
  [{ showCancelButton: false, confirmText: '知道了' }, ['知道了'], '知道了', [hidden, ['confirm']]],
  [{ isClose: true, showConfirmButton: false }, ['关闭', '取消'], '关闭', [hidden, ['close']]],
  [
    { isClose: true, showCancelButton: false, isCloseConfirm: false },
    ['关闭', '确认'],
    '关闭',
    [['close']],
  ],
])('dialog with %o: a tap on one of %j, %s', async (props, names, name, events) => {
  const { emitted } = showDialog(props)
  expect(buttons()).toEqual(names)
  await tap(name)
  expect(emitted).toEqual(events)
})

// The back key counts as `close`, not `cancel`. A dialog without buttons ignores it, so only its
// parent can close it.
test.each([
  [{}, [hidden, ['close']]],
  [{ showCancelButton: false, showConfirmButton: false }, []],
])('the back key at a dialog with %o', (props, events) => {
  const { root, emitted } = showDialog(props)
  const escape = new KeyboardEvent('keydown', { key: 'Escape', bubbles: true })
  root.querySelector('[role=dialog]')!.dispatchEvent(escape)
  expect(emitted).toEqual(events)
})

test('a dialog that stays open takes no second confirmation until the first has settled', async () => {
  const request = deferred()
  const onConfirm = vi.fn(() => request.promise)
  showDialog({ isCloseConfirm: false, onConfirm })
  await tap('确认')
  // Five seconds pass to show that the lock ends with the promise and not after a delay.
  await settle(5000)
  await tap('确认')
  expect(onConfirm).toHaveBeenCalledTimes(1)

  request.resolve()
  await settle()
  await tap('确认')
  expect(onConfirm).toHaveBeenCalledTimes(2)
})

test('`modal-popup` opens and closes by its methods, and emits the button tapped', async () => {
  const props = { content: '需要同意', confirmText: '确认协议', isAgreement: true }
  const { view, emitted } = mount(ModalPopup, { props })
  expect(buttons()).toEqual([])

  view.show()
  await settle()
  await tap('《免密支付协议》')
  expect(addresses()).toEqual(['/pages/richText/agreement?key=QOV-NOPWD'])
  back()
  await settle(1000)
  await tap('确认协议')
  expect(buttons()).toEqual([])

  view.show()
  await settle()
  await tap('关闭')
  expect(buttons()).toEqual([])
  // `hide` directly after `show` must win. Neither `hide` nor the agreement link emits anything,
  // so only the two button taps are in `emitted`.
  view.show()
  view.hide()
  await settle()
  expect(buttons()).toEqual([])
  expect(emitted).toEqual([['confirm'], ['close']])
})

test("a sheet's button only closes it, and the focus returns to what opened it", async () => {
  const opener = document.body.appendChild(document.createElement('button'))
  // The opener needs the focus before the sheet opens, as that is where the focus has to return.
  opener.focus()
  const { emitted, props } = mount(CommonPopup, { props: { button: '知道了' } })
  props.value = true
  await settle()
  expect(document.activeElement!.role).toBe('dialog')
  await tap('知道了')
  expect(emitted).toEqual([hidden])
  expect(document.activeElement).toBe(opener)
})
