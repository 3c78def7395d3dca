/*
 * Checks that the topic page reads its topic again on each return from the form, so that the main
 * button follows the number of submitted records.
 */
import { answer, button, logIn, networkError, openPage, settle, tap } from '@tests/support'
import { expect, test } from 'vitest'
import { back } from '@/kit/pages/stack'
import Detail from './detail.vue'

test('a return from the form shows that the record was handed in, and survives a lost answer', async () => {
  logIn()
  const topic = { id: 4, status: 10, submitType: 2, userSubmitCount: 0 }
  answer('/information_collection/detail', topic)
  await openPage(Detail, '/sp-marketing/collect/detail?id=4')

  async function returnFrom(action: string) {
    await tap(action)
    back()
    await settle(1000)
  }
  // The first return finds no topic; the old button has to stay, because the next step taps it
  // again.
  answer('/information_collection/detail', networkError)
  await returnFrom('提交信息')
  answer('/information_collection/detail', { ...topic, userSubmitCount: 1 })
  await returnFrom('提交信息')
  expect(button('查看已提交信息')).toBeDefined()
})
