/**
 * The kit for unit tests. Importing it gives every test of the file a running app on an empty start
 * page, with nobody logged in, empty storage, fake timers and a fake back end. Arrange things in
 * `beforeEach` or in the test: nothing is kept from one test to the next.
 *
 *   logIn()
 *   answer('/cart/list/v2', [group])            // by the end of the path; the default is `null`
 *   answer('/verify', refusal('库存不足'))       // or `networkError`, or a function of the request
 *   const release = holdAnswer('/change_num')   // later: `await release(data)`
 *
 *   const page = await openPage(Cart, '/pages/cart/cart?from=1')   // every other page is blank
 *   const { root, props, emitted } = mount(Counter, { props: { value: 1 } })
 *   await fill({ 请输入手机号: '10000006021' })
 *   await tap('确定')                            // a label, a text or an element
 *   await settle(1000)                          // moves the clock; buttons ignore a tap within 1 s
 *
 *   expect(sentData('/verify')).toEqual([{ id: 1 }])
 *   expect(toast()).toBe('库存不足')
 *   expect(addresses()).toEqual(['/pages/cart/cart?from=1'])
 *
 * A script error, a Vue warning, or a "NaN", "undefined", "null" or "[object" that is left on the
 * screen fails the test, unless it calls `expectError(/text/)`.
 * Sample data that several tests share lies in `fixtures`.
 */
export {
  addresses,
  dialog,
  holdPage,
  loading,
  logIn,
  openPage,
  setPage,
  toast,
  toasts,
} from './app'
export {
  answer,
  answerOnce,
  holdAnswer,
  loggedEvents,
  logRecords,
  sent,
  sentBodies,
  sentData,
} from './backend'
export { networkError, rawAnswer, refusal } from './responses'
export type { SentRequest } from './backend'
export { expectError } from './errors'
export { mount } from './mount'
export { button, buttons, element, elements, field, fill, tap, text, texts } from './screen'
export { deferred, settle } from './time'
// The last, because its hook must run before those that close the pages.
import './shown-texts'
