/*
 * Checks the invoice choice of the order confirmation, including its way to the application page
 * and back.
 */
import { expect, test } from 'vitest'
import { addresses, mount, settle, tap, texts } from '@tests/support'
import { bus } from '@/kit/bus'
import { back } from '@/kit/pages/stack'
import ConfirmInvoice from './confirm-invoice.vue'

const applyPage = '/sp-order/invoice/apply?type=confirmOrder&invoiceId='

/**
 * Returns the address that the tap opened, then goes back so that the next call starts from the
 * confirmation again.
 */
async function askForInvoice() {
  await tap('发票开具')
  const [address] = addresses()
  back()
  await settle(1000)
  return address
}

test('issues an invoice only once a title is saved, and drops the title with the invoice', async () => {
  const { props } = mount(ConfirmInvoice)
  expect(await askForInvoice()).toBe(applyPage)
  expect(props.value).toEqual({ invoiceSwitch: 1 })

  // Stands for a saved title; its id 12 must appear in the next address.
  bus.emit('event-confirm-order-invoice', 12)
  await settle()
  expect(texts('[aria-checked=true]')).toEqual(['发票开具'])
  expect(await askForInvoice()).toBe(`${applyPage}12`)

  await tap('本次不开具发票')
  // The id is gone again, as before the title was saved.
  expect(props.value).toEqual({ invoiceSwitch: 1 })
})
