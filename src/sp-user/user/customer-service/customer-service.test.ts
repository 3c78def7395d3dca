import { expect, test, vi } from 'vitest'
import { addresses, answer, logIn, openPage, refusal, settle } from '@tests/support'
import { host } from '@/kit/host'
import ServicePage from '../customer-service.vue'

test('the conversation opens after its page has closed, even without a token', async () => {
  host.customerService = { configure: vi.fn(), setUid: vi.fn(), openPage: vi.fn() }
  logIn({ uid: 123 })
  answer('/supplier/merchant', 8)
  answer('/auth_token', refusal())
  await openPage(ServicePage, '/sp-user/user/customer-service?productId=5')
  await settle(300)
  expect(addresses()).toEqual([])
  expect(host.customerService.openPage).toHaveBeenCalledExactlyOnceWith({
    title: '在线客服',
    uid: 'test123',
    authToken: '',
    fromPageTitle: '',
    bid: 8,
    data: '[{"key":"real_name","value":"用户ID：123"},{"key":"avatar","value":""}]',
  })
})
