/*
 * Runs the feedback popup against a mocked service and reads the result from the rendered page.
 * Each test sets the answers with answerWith before it calls open, because showing the component
 * already requests the first page. From then on scroll events and taps drive it, and settle lets
 * the pending work finish before the next check.
 */
import { expect, test, vi } from 'vitest'
import { element, elements, mount, settle, tap, text } from '@tests/support'
import { getFeedbackList } from '@/service/product'
import Feedback from './feedback.vue'

vi.mock('@/service/product')

/**
 * Pages are counted from 1 and cut from the texts: with 25 texts and a size of 10, page 3 holds
 * the last five.
 */
const answerWith = (texts: string[]) =>
  vi.mocked(getFeedbackList).mockImplementation(async ({ pageNum, pageSize }) => ({
    list: texts
      .slice((pageNum - 1) * pageSize, pageNum * pageSize)
      .map((feedbackContent) => ({ userName: '林夏', feedbackContent })),
    total: texts.length,
  }))

async function open() {
  mount(Feedback, { props: { productId: 7 } }).view.show()
  await settle()
}

const isComplete = () => text()!.includes('没有更多数据了')
const count = () => elements('.product-feedback-entry').length

test('scrolling to the end brings the next page until there is none', async () => {
  answerWith(Array(25).fill('好用'))
  await open()
  const list = element('.product-feedback-list')
  // The second 25 is deliberate: scrolling on a complete list must not send a fourth request.
  for (const loaded of [10, 20, 25, 25]) {
    expect([count(), isComplete()]).toEqual([loaded, loaded === 25])
    list.dispatchEvent(new Event('scroll'))
    await settle()
  }
  expect(getFeedbackList).toHaveBeenCalledTimes(3)
  expect(getFeedbackList).toHaveBeenLastCalledWith({ pageNum: 3, pageSize: 10, goodsId: 7 })
})

test('an empty list is complete at once', async () => {
  answerWith([])
  await open()
  expect(isComplete()).toBe(true)
})

// The two heights lie on either side of the limit: 108 pixels need no toggle, 109 do.
test.each([
  [108, []],
  [109, ['展开', '收起', '展开']],
])('a text %i pixels high can be %j', async (height, states) => {
  // The height is stubbed before mounting, so the component finds it whenever it measures.
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(height)
  answerWith(['好用'])
  await open()
  expect(count()).toBe(1)
  const [toggle] = elements('.product-content-container button')
  const shown: string[] = []
  // Without a toggle the loop is skipped and shown stays empty. With one, the limit of three ends
  // it.
  while (toggle && shown.length < 3) {
    shown.push(toggle.textContent.trim())
    await tap(toggle)
  }
  expect(shown).toEqual(states)
})
