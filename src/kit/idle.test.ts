/*
 * Holds back two answers and checks that `whenIdle` runs its work only after the second one,
 * although the second request is not sent until the first has been answered.
 */
import { holdAnswer, settle } from '@tests/support'
import { expect, it, vi } from 'vitest'
import { request } from './http'
import { whenIdle } from './idle'

it('waits for an open request, and for the one that follows from its answer', async () => {
  const answerSlots = holdAnswer('/slots')
  const answerGoods = holdAnswer('/goods')
  const get = (url: string) => request({ url, method: 'GET' })
  void get('/slots').then(() => get('/goods'))
  const work = vi.fn()
  whenIdle(work)

  await settle(1000)
  await answerSlots()
  await settle(1000)
  expect(work).not.toHaveBeenCalled()

  await answerGoods()
  await settle(1000)
  expect(work).toHaveBeenCalledOnce()
})
