/*
 * Checks that a computed title follows the channel through an edit and a reset.
 */
import { expect, test } from 'vitest'
import { computed } from 'vue'
import { store } from './store'

test('the channel can be taken, changed and set back, and reset to its defaults', () => {
  const title = computed(() => store.user.qovChannel.mallShareTitle)
  const defaultTitle = title.value

  const channel = store.user.qovChannel
  channel.mallShareTitle = '小满的店'
  store.setQovChannel(channel)
  expect(title.value).toBe('小满的店')

  // Without an argument a new default object is built, so the edit above doesn't survive.
  store.setQovChannel()
  expect(title.value).toBe(defaultTitle)
})
