import {
  answer,
  dialog,
  fill,
  logIn,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  toast,
} from '@tests/support'
import { expect, test } from 'vitest'
import Code from '../code.vue'

const bound = () => sentData('/promotion_code/modify')

async function type(discountCode: string) {
  logIn({ discountCode })
  answer('/can_modify', true)
  await openPage(Code)
  await tap('修改优惠码')
  await fill({ 请输入优惠码: '5101' })
}

test('adds a first code without asking, but not one that the check refuses', async () => {
  await type('')
  answer('/user/discount_code', refusal('优惠码不可用'))
  await tap('确认添加')
  expect(bound()).toEqual([])

  answer('/user/discount_code', null)
  await settle(1000)
  await tap('确认添加')
  expect([bound(), toast()]).toEqual([[{ promotionCode: '5101' }], '添加成功'])
})

test('changes a code only after the warning is confirmed', async () => {
  await type('6023')
  await tap('确认修改')
  expect(dialog()?.title).toBe('新优惠码：5101')
  await tap('取消')
  expect(bound()).toEqual([])

  await settle(1000)
  await tap('确认修改')
  await tap('确认')
  expect([bound(), toast()]).toEqual([[{ promotionCode: '5101' }], '修改成功'])
})
