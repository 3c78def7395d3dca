/*
 * Covers the page where the user picks, edits and deletes share templates. The tests watch two
 * things that must move together: the ticked card and the share title in the store.
 */
import {
  addresses,
  answer,
  elements,
  holdAnswer,
  logIn,
  openPage,
  refusal,
  sent,
  settle,
  tap,
  toast,
} from '@tests/support'
import { expect, test } from 'vitest'
import { store } from '@/framework/store'
import Setting from '../setting.vue'

/**
 * The default template has no id, unlike the two below.
 */
const shop = { shareTitle: '商城', shareContent: '', shareImage: '', state: 0, isDefault: true }
const first = { id: 1, shareTitle: '清单', shareContent: '', shareImage: 'a.png', state: 0 }
/**
 * The title holds %, & and spaces to test its passage through an address.
 */
const second = { ...first, id: 2, shareTitle: '100% 好物 & 好价' }

const choices = () => elements('[role=radio]')
/**
 * Gives -1 when no card is ticked.
 */
const ticked = () => choices().findIndex((one) => one.getAttribute('aria-checked') === 'true')

async function open(...configList: object[]) {
  logIn()
  holdAnswer('/share/config/detail')
  answer('/share/config/list', { configList })
  await openPage(Setting)
}

test.each([
  [1, 0],
  [0, -1],
])('with the default template in state %i, card %i is ticked', async (state, index) => {
  await open({ ...shop, state }, first)
  expect(ticked()).toBe(index)
})

test('a refused choice is unticked again', async () => {
  await open({ ...shop, state: 1 }, first)
  const release = holdAnswer('/config/open')
  await tap(choices()[1])
  // The tick comes before the answer does.
  expect(ticked()).toBe(1)
  await release(refusal('系统繁忙'))
  // The refusal puts the tick back on the default, and the store's title was never touched.
  expect([ticked(), store.user.qovChannel.mallShareTitle]).toEqual([0, 'QOV好物商城'])
})

test('switches once a second, and the editor learns which template is in use', async () => {
  await open({ ...shop, state: 1 }, first, second)
  answer('/share/config/list', { configList: [shop, { ...first, state: 1 }, second] })
  await tap(choices()[1])
  // Falls within a second of the first choice, so it is ignored and 清单 stays in use.
  await tap(choices()[2])
  expect([ticked(), store.user.qovChannel.mallShareTitle]).toEqual([1, '清单'])
  await settle(1000)
  answer('/share/config/list', { configList: [shop, first, { ...second, state: 1 }] })
  await tap(choices()[2])
  await tap('编辑')
  const setting = new URLSearchParams(addresses().at(-1)!.split('?')[1]).get('setting')!
  // State 1 shows that the editor gets the reloaded template, not the one from before the switch.
  expect(JSON.parse(setting)).toEqual({ ...second, state: 1 })
})

test('a rejected template cannot be chosen', async () => {
  await open(shop, { ...first, state: 2 })
  await tap(choices()[1])
  expect([toast(), sent('/config/open')]).toEqual(['已驳回，请修改后再重试', []])
})

// Only deleting the template in use changes the share title, to that of the default one.
test.each([
  [1, '商城'],
  [0, 'QOV好物商城'],
])('deleting a template in state %i leaves the share title %s', async (state, title) => {
  await open(shop, { ...first, state })
  await tap('删除')
  // The first tap opens the question, this one confirms it.
  await tap('删除')
  expect([toast(), store.user.qovChannel.mallShareTitle]).toEqual(['已删除', title])
})
