/*
 * Tests the dialog that asks for a code before it shows the licences of a product or the
 * certificate of a shop. submit() opens the page, fills in the code and confirms, but does not
 * wait for the request that follows, so each test sets the time itself.
 */
import {
  answer,
  elements,
  fill,
  logIn,
  openPage,
  refusal,
  sent,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import Business from './business.vue'

/**
 * Takes the file name, such as a.PNG, out of the inline background image.
 */
const pictures = () =>
  elements('.watermarked-picture').map(({ style }) => /\w+\.\w+/.exec(style.backgroundImage)?.[0])

async function submit(query: string) {
  await openPage(Business, `/sp-marketing/product/business?${query}`)
  await fill({ 请输入验证码: '1234' })
  await tap('确定')
}

beforeEach(() => {
  logIn()
  answer('/generate', 'AAAA')
})

test('licences are the pictures among the files, asked for once after a second', async () => {
  answer('/detail_extends', { merLicStr: 'a.PNG,b.pdf,c.jpeg' })
  await submit('productId=1')
  // Still short of the one-second wait, so the second tap falls into it and must not lead to a
  // second request.
  await settle(900)
  await tap('确定')
  expect(sent('/detail_extends')).toEqual([])
  await settle(3000)
  expect(sent('/detail_extends')).toHaveLength(1)
  expect(pictures()).toEqual(['a.PNG', 'c.jpeg'])
})

test('a wrong code keeps the dialog open and asks for no certificate', async () => {
  answer('/validate', refusal('验证码错误'))
  await submit('jexShopId=7')
  await settle(1000)
  expect(toast()).toBe('验证码错误')
  expect(text('[role=dialog]')).toContain('查看更多资质')
  expect(sent('/get_mer_cert_pic')).toEqual([])
})

test('a certificate that fails to load is a lost file', async () => {
  answer('/get_mer_cert_pic', refusal('店铺不存在'))
  await submit('jexShopId=7')
  await settle(1000)
  expect(text()).toContain('文件走丢了...')
})

test('closing the dialog during the wait sends nothing', async () => {
  await submit('productId=1')
  await tap('关闭')
  // Well past the wait, so a request that survived the closing would show up.
  await settle(2000)
  expect(sent('/detail_extends')).toEqual([])
})
