/*
 * Tests which page each prize type opens, by comparing the addresses of the open pages after
 * `openPrize`. Certificates are tested apart, because they go through `jump` with a full web
 * address.
 */
import { addresses, logIn, settle } from '@tests/support'
import { expect, test } from 'vitest'
import { push } from '@/kit/pages/stack'
import { openPrize } from './open-prize'

// Points go to the points home unless the records are asked for, a missing lottery id leaves the
// parameter empty, and a cash prize opens nothing.
test.each([
  [{ type: 'points' }, {}, ['/sp-marketing/integral/myintegral']],
  [{ type: 'points' }, { pointsPage: 'records' as const }, ['/sp-marketing/integral/index']],
  [{ type: 'gift' }, {}, ['/sp-user/user/mygift?activeHeadTab=1']],
  [{ type: 'coupon' }, {}, ['/sp-user/user/coupon']],
  [{ type: 'lottery', id: 7 }, {}, ['/sp-user/user/trantabledraw?lotteryId=7']],
  [{ type: 'lottery', id: null }, {}, ['/sp-user/user/trantabledraw?lotteryId=']],
  [{ type: 'avatarFrame' }, {}, ['/sp-user/user/edit']],
  [{ type: 'amount' }, {}, []],
])('%j with %j opens %j', async (prize, options, opened) => {
  await openPrize(prize, options)
  expect(addresses()).toEqual(opened)
})

test('a prize can replace the page that showed it', async () => {
  await push('/sp-user/user/questionresult')
  await openPrize({ type: 'coupon' }, { replace: true })
  expect(addresses()).toEqual(['/sp-user/user/coupon'])
})

// An undefined key falls back to "loginH5", the one that adds `needLogin=1`.
test.each([
  [undefined, true],
  ['h5' as const, false],
])('a certificate opened with the key %s gets the login: %s', async (certificateKey, needLogin) => {
  logIn()
  await openPrize({ type: 'achievement', id: 12 }, { certificateKey })
  await settle()
  // Decoded first, since the certificate's address may be carried inside another one in encoded
  // form.
  const address = decodeURIComponent(addresses()[0]!)
  expect(address).toContain('/report/cert-config/?certificateId=12')
  expect(address.includes('needLogin=1')).toBe(needLogin)
})
