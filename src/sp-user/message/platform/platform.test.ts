/*
 * Checks that an excerpt loses its real tags but keeps escaped ones as text: &lt;b&gt; ends as a
 * visible <b>.
 */
import { expect, test } from 'vitest'
import { answer, openPage, text } from '@tests/support'
import PlatformPage from '../platform.vue'

test('an excerpt is plain text with its entities decoded', async () => {
  const content = '<p>&lt;b&gt;满&amp;减</p><img src="a.png">'
  answer('/platform_list', { list: [{ id: 1, title: '假期安排', content }] })
  await openPage(PlatformPage)
  expect(text('.message-card span')).toBe('<b>满&减')
})
