/*
 * Checks that the add form stops a name with a blank before sending and survives a refusal from
 * the server.
 */
import { expect, test } from 'vitest'
import {
  answer,
  field,
  fill,
  logIn,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  text,
  toasts,
} from '@tests/support'
import Add from '../add.vue'

test('a name with a blank is not sent; a refusal is shown once and keeps the input', async () => {
  logIn()
  answer('/idcard/create', refusal('身份证号有误'))
  await openPage(Add, '/sp-order/cross-border/add')
  await fill({ 姓名: '林 木', 身份证号: '9901' })
  await tap('保存')

  await fill({ 姓名: '林木' })
  await settle(1000)
  await tap('保存')
  expect(sentData('/create')).toEqual([{ realName: '林木', idcard: '9901', isDefault: '0' }])
  expect(text('.modal-tip-text')).toBe('身份证号有误')
  // The only toast is the one about the blank, so the refusal appeared in the dialog alone.
  expect(toasts()).toEqual([expect.stringContaining('含有空格')])
  expect(field('身份证号').value).toBe('9901')
})
