/*
 * Checks when `doOnce` sends, asks or gives up, with mocks for the request and for the question
 * whether it was done. A plain object serves as owner, and passing the same one again makes a call
 * the next try.
 */
import { expect, test, vi } from 'vitest'
import { doOnce } from './do-once'

const lost = { errMsg: 'request:fail' }
const refused = { code: 500, msg: '库存不足' }

test('a refused request is not asked about', async () => {
  const wasDone = vi.fn()
  await expect(doOnce({}, () => Promise.reject(refused), wasDone)).rejects.toBe(refused)
  expect(wasDone).not.toHaveBeenCalled()
})

test('after a lost answer nothing is sent until it is known that it was not done', async () => {
  const owner = {}
  const send = vi.fn().mockRejectedValueOnce(lost).mockResolvedValue('done')
  // The first rejection meets the check right after the lost answer, the second the check that
  // opens the next try, which therefore ends before sending.
  const wasDone = vi.fn().mockRejectedValueOnce(lost).mockRejectedValueOnce(lost)
  const run = () => doOnce(owner, send, wasDone)

  await expect(run()).rejects.toBe(lost)
  await expect(run()).rejects.toBe(lost)
  expect(send).toHaveBeenCalledOnce()

  wasDone.mockResolvedValue(false)
  expect(await run()).toBe('done')
  wasDone.mockResolvedValue(true)
  expect(await run(), 'a further request is a new one').toBe('done')
  expect(send).toHaveBeenCalledTimes(3)
})

test('a refusal of the second try can mean that the first was done late', async () => {
  const owner = {}
  const wasDone = vi.fn().mockResolvedValue(false)
  await expect(doOnce(owner, () => Promise.reject(lost), wasDone)).rejects.toBe(lost)
  const refuse = () => {
    // The check answers false before this try and true after its refusal.
    wasDone.mockResolvedValue(true)
    return Promise.reject(refused)
  }
  expect(await doOnce(owner, refuse, wasDone)).toBeNull()
})
