/*
 * Drives a confirmation through overlapping, failed and cleared requests, with promises that the
 * test settles by hand. Each case starts from a loaded order at 10.00, starts further requests and
 * answers them in an order of its choosing. The checks then show which answer was applied, and
 * whether wholly or in part.
 */
import { deferred, settle } from '@tests/support'
import { confirmGoods, confirmInfo } from '@tests/support/fixtures/confirmation'
import { expect, it } from 'vitest'
import type { ConfirmInfo } from '@/service/cart'
import { useConfirmation } from './use-confirmation'

/**
 * The token carries the price, so a test can tell which answer the token came from: 20 gives
 * 'T20'.
 */
const priced = (actualTotalPrice: number) =>
  confirmInfo([confirmGoods({ actualTotalPrice, freightTransferFlag: true })], {
    token: `T${actualTotalPrice}`,
  })

/** A confirmation at 10.00; `answers` holds its later requests. */
async function loaded(keepsOptions?: boolean) {
  const answers: ReturnType<typeof deferred<ConfirmInfo>>[] = []
  // `push` returns the new length, so one less is the index of the promise just added.
  const request = () => answers[answers.push(deferred()) - 1]!.promise
  const confirmation = useConfirmation({ request, keepsOptions })
  void confirmation.reload()
  // Taking the first request out makes `answers[0]` the next one in every test. It is there at
  // once because a reload without delay calls `request` before it returns.
  answers.pop()!.resolve(priced(10))
  await settle()
  return { confirmation, answers }
}

it.each(['replaced', 'failed'])('takes the whole answer after a %s reload', async (outcome) => {
  const { confirmation, answers } = await loaded()
  void confirmation.reload()
  if (outcome === 'failed') answers[0]!.reject({})
  await settle()
  // A refresh alone would keep the old price. Since the reload before it was never applied, its
  // answer of 30 has to be taken in full.
  void confirmation.refreshDiscounts()
  answers[1]!.resolve(priced(30))
  await settle()
  // In the replaced case this is a late answer that must be ignored. In the failed case the
  // promise is already rejected, and this changes nothing.
  answers[0]!.resolve(priced(20))
  await settle()
  expect(confirmation).toMatchObject({ info: priced(30), isStale: false, isPricing: false })
})

it('takes only the token and discounts of a refresh, and resets the points', async () => {
  const { confirmation, answers } = await loaded()
  // Points were worked out for the old discounts, so the refresh must set them back to not used,
  // with zero amounts.
  Object.assign(confirmation.goodsList[0]!, { pointValue: 1, disCount: 2, usershopPoints: 200 })
  void confirmation.refreshDiscounts()
  answers[0]!.resolve(priced(20))
  await settle()
  expect(confirmation.info).toMatchObject({
    token: 'T20',
    actualTotalPrice: 10,
    goodsList: [{ pointValue: 2, disCount: 0, usershopPoints: 0 }],
  })
})

it.each([true, false])('keeps the transfer over a reload: %s', async (keepsOptions) => {
  const { confirmation, answers } = await loaded(keepsOptions)
  confirmation.goodsList[0]!.buyTransfer = true
  void confirmation.reload()
  answers[0]!.resolve(priced(20))
  await settle()
  expect(Boolean(confirmation.goodsList[0]!.buyTransfer)).toBe(keepsOptions)
})

it.each([
  [2, true],
  [undefined, false],
])('keeps insurances over a reload while they are offered: type %s', async (type, isKept) => {
  const { confirmation, answers } = await loaded()
  // Builds new objects on each call, so a choice found after the reload was carried over and isn't
  // left from the old answer.
  const answer = () => {
    const [goods, exchange] = [1, 9].map((id) => confirmGoods({ insuranceType: type }, id))
    return confirmInfo([goods!], { promotionVoMap: { 1: [exchange!] } })
  }
  // Reads the current info on each call, and so covers the product and its exchange goods both
  // before and after the reload.
  const insurable = ({ goodsList, promotionVoMap } = confirmation.info!) => [
    ...goodsList,
    ...promotionVoMap[1]!,
  ]
  confirmation.info = answer()
  for (const goods of insurable()) goods.buyInsurance = true
  void confirmation.reload()
  answers[0]!.resolve(answer())
  await settle()
  expect(insurable().map(({ buyInsurance }) => Boolean(buyInsurance))).toEqual([isKept, isKept])
})

it('ignores an answer that comes after it was cleared', async () => {
  const { confirmation, answers } = await loaded()
  void confirmation.reload()
  // Clearing while the request is still open must cancel it, or its answer would bring the order
  // back.
  confirmation.clear()
  answers[0]!.resolve(priced(20))
  await settle()
  expect(confirmation.info).toBeUndefined()
})
