import { nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import CommonPopup from './common-popup.vue'
import ModalPopup from './modal-popup.vue'
import ModalTip from './modal-tip.vue'
import { showControl } from './test-control'

const hidden = ['input', false]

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
])('dialog with %o: a tap on one of %j, %s', async (props, buttons, button, events) => {
  const { texts, tap, told } = showControl(ModalTip, { props: { value: true, ...props } })
  expect(texts()).toEqual(buttons)
  await tap(button)
  expect(told).toEqual(events)
})

test.each([
  [{}, [hidden, ['close']]],
  [{ showCancelButton: false, showConfirmButton: false }, []],
])('the back key at a dialog with %o', (props, events) => {
  const { root, told } = showControl(ModalTip, { props: { value: true, ...props } })
  const escape = new KeyboardEvent('keydown', { key: 'Escape', bubbles: true })
  root.querySelector('[role=dialog]')!.dispatchEvent(escape)
  expect(told).toEqual(events)
})

test('a notice opens and closes by calls, and tells its answer', async () => {
  const $push = vi.fn()
  const props = { content: '需要同意', confirmText: '确认协议', isAgreement: true }
  const { control, texts, tap, told } = showControl(ModalPopup, { props, helpers: { $push } })
  const { show, hide } = control as InstanceType<typeof ModalPopup>
  const hasGone = () => vi.waitFor(() => expect(texts()).toEqual([]))
  await hasGone()

  show()
  await nextTick()
  await tap('《免密支付协议》')
  expect($push).toHaveBeenCalledWith('/pages/richText/agreement?key=QOV-NOPWD')
  await tap('确认协议')
  await hasGone()

  show()
  await nextTick()
  await tap('关闭')
  await hasGone()
  show()
  hide()
  await hasGone()
  expect(told).toEqual([['confirm'], ['close']])
})

test("a sheet's button only closes it, and the focus returns to what opened it", async () => {
  const opener = document.body.appendChild(document.createElement('button'))
  opener.focus()
  const { tap, told, props } = showControl(CommonPopup, { props: { button: '知道了' } })
  props.value = true
  await nextTick()
  expect(document.activeElement!.role).toBe('dialog')
  await tap('知道了')
  expect(told).toEqual([hidden])
  expect(document.activeElement).toBe(opener)
})
