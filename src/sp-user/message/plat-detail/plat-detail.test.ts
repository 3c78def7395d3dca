/*
 * Checks which title the announcement page falls back on when its request is refused.
 */
import { expect, test } from 'vitest'
import { answer, openPage, refusal, text } from '@tests/support'
import { globalData } from '@/framework/app'
import DetailPage from '../plat-detail.vue'

test.each([
  [1, '假期安排'],
  [2, '--'],
])(
  'when announcement %i fails after 1 was opened from the list, the title is %s',
  async (id, title) => {
    // Only announcement 1 was handed over, so announcement 2 must not borrow its title.
    globalData.platDetail = { id: 1, title: '假期安排' }
    answer('/platform_list/id', refusal())
    await openPage(DetailPage, `/sp-user/message/plat-detail?id=${id}`)
    expect(text('.text-page h2')).toBe(title)
  },
)
