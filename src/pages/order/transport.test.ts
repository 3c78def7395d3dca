/*
 * Checks that the old address gives way to the new one with its query intact, including the
 * encoded slash.
 */
import { addresses, openPage } from '@tests/support'
import { expect, it } from 'vitest'
import OldTransport from './transport.vue'

it('hands the old address’s query to the new one, and leaves the stack', async () => {
  await openPage(OldTransport, '/pages/order/transport?orderNo=Q1&image=a%2Fb')
  expect(addresses().filter((address) => address.includes('transport'))).toEqual([
    '/sp-order/order/transport?orderNo=Q1&image=a%2Fb',
  ])
})
