/*
 * Tests the cached default address and the adding of entries against simulated answers, some held
 * back so that they arrive late or out of order.
 */
import { expect, test } from 'vitest'
import { store } from '@/framework'
import { answer, holdAnswer, logIn, networkError, refusal, sent, settle } from '@tests/support'
import { userAddress } from '@tests/support/fixtures/address'
import { addAddress, deleteAddress, getDefaultAddress } from '.'

test('the default address is cached, and the refresh after the latest write wins', async () => {
  logIn()
  answer('/default', userAddress(1))
  await getDefaultAddress()
  await getDefaultAddress()
  expect(sent('/default')).toHaveLength(1)

  // The refresh after the first deletion is held until the one after the second has brought
  // address 3. Its late answer, address 2, must not replace that.
  const releaseFirst = holdAnswer('/default')
  await deleteAddress(1)
  answer('/default', userAddress(3))
  await deleteAddress(2)
  await settle()
  await releaseFirst(userAddress(2))
  expect(await getDefaultAddress()).toMatchObject({ addressId: 3 })
})

test("a late answer doesn't become the next user's default address", async () => {
  logIn()
  const release = holdAnswer('/default')
  void getDefaultAddress()
  await settle()
  // The user changes while the request is still under way.
  store.setMyUserId(99)
  await release(userAddress(1))
  expect(store.user.myUserInfo?.address).toBeUndefined()
})

const refused = refusal('稍后再试')

// After a network error the entry may have been stored, so the list decides: a matching entry
// counts as success, while another name or a failed list doesn't. A refusal stays a failure even
// if the list holds the same address.
test.each([
  [networkError, [userAddress(1)], 'fulfilled'],
  [networkError, [userAddress(1, { name: '周舟' })], 'rejected'],
  [networkError, networkError, 'rejected'],
  [refused, [userAddress(1)], 'rejected'],
])(
  'only after a lost answer, the address book tells of a new entry',
  async (added, list, status) => {
    logIn()
    answer({
      '/user_address/add': added,
      '/user_address/list': Array.isArray(list) ? { list } : list,
    })
    const [outcome] = await Promise.allSettled([addAddress(userAddress(1))])
    expect(outcome.status).toBe(status)
  },
)
