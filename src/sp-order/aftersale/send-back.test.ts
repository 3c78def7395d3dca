/*
 * Corrects a parcel reported earlier and checks that the payout account and the parcel are each
 * sent once.
 */
import { expect, test } from 'vitest'
import { answer, elements, logIn, openPage, sentData, settle, tap } from '@tests/support'
import SendBack from './send-back.vue'

test('a corrected parcel is sent once, with the payout account, also when the cover has lapsed', async () => {
  await logIn()
  // There is no isBxFee here, so the form starts without the fee and 'b.png' is dropped; the body
  // below therefore has an empty backPayImage.
  const transport = {
    backTransportCode: 'SF',
    backTransportNo: 'SF1',
    backImage: 'a.png',
    backPayImage: 'b.png',
  }
  answer('/after_sale/detail', { orderNo: 'Q1', showAlipay: 1, freightInsState: -20, transport })
  answer('/user_address/default', { addressId: 7 })
  answer('/alipay_account', [{ alipayName: '林木', alipayAccount: 'lin' }])
  await openPage(SendBack, '/sp-order/aftersale/send-back?saleNo=S1')

  await tap('确定')
  await tap(elements('.aftersale-payout-account-popup .qov-button').at(-1)!)
  await settle(1500)
  await tap(elements('.submit-footer .qov-button').at(-1)!)
  expect(sentData('/alipay_account')).toHaveLength(1)
  // The sender id 7 comes from the default address answered above.
  expect(sentData('/back_transport')).toMatchObject([
    { transportCode: 'SF', backPayImage: '', alipayAccount: 'lin', backSenderAddressId: 7 },
  ])
})
