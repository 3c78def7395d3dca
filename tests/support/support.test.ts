/*
 * Tests the test kit itself: that faults fail a test unless expected, that held answers can arrive
 * out of order, and that covered pages are left out of searches.
 */
import { expect, test } from 'vitest'
import { h } from 'vue'
import { service } from '@/framework/service'
import { back } from '@/kit/pages/stack'
import { answer, expectError, holdAnswer, mount, openPage, refusal, settle } from '.'
import { tap, text, toasts } from '.'

const buttonThat = (onClick: () => unknown) => ({ render: () => h('button', { onClick }, 'go') })

/**
 * Each fault puts "broken" in its error text, which the single `expectError` below relies on.
 */
const faults: Record<string, () => unknown> = {
  'an error in a handler': () => {
    mount(buttonThat(() => JSON.parse('broken')))
    return tap('go')
  },
  'a Vue warning': () =>
    mount({ props: { broken: Number }, render: () => null }, { props: { broken: '' } }),
  'a missing text on the screen': () => void mount({ render: () => `broken ${undefined}` }),
  'an unhandled rejection': () => {
    void Promise.reject(new Error('broken'))
    return settle()
  },
}

for (const [name, cause] of Object.entries(faults)) {
  // Passes only if the test fails, here through the errors that the kit's hooks collect and throw.
  test.fails(`${name} fails the test`, async () => void (await cause()))

  test(`${name} can be expected`, async () => {
    expectError('broken')
    await cause()
  })
}

test.fails('an expected error that does not occur fails the test', () => expectError('broken'))

test('a held answer arrives after a later one, and a refusal is no script error', async () => {
  // Serves one request only: the first tap waits for it, and the second gets the standing answer.
  const release = holdAnswer('POST /save')
  answer('/save', refusal('second'))
  mount(buttonThat(() => service.post({ url: '/save' })))
  await tap('go')
  await tap('go')
  await release(refusal('first'))
  expect(toasts()).toEqual(['second', 'first'])
})

test('only the top page is searched', async () => {
  await openPage({ render: () => 'below' }, '/test/below')
  await openPage({ render: () => 'above' })
  // Both pages are open, but text in a covered page's frame is filtered out.
  expect(text()).toBe('above')
  back()
  await settle()
  expect(text()).toBe('below')
})
