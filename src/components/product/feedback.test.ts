import { createApp, h, nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { getFeedbackList } from '@/service/product'
import { requestHooks } from '@/utils/init-hooks'
import Feedback from './feedback.vue'

vi.mock('@/service/product')

const answerWith = (texts: string[]) =>
  vi.mocked(getFeedbackList).mockImplementation(async ({ pageNum, pageSize }) => ({
    list: texts
      .slice((pageNum - 1) * pageSize, pageNum * pageSize)
      .map((feedbackContent) => ({ userName: '林夏', feedbackContent })),
    total: texts.length,
  }))

async function open() {
  const root = document.body.appendChild(document.createElement('div'))
  const app = createApp({ render: () => h(Feedback, { ref: 'feedback', productId: 7 }) })
  installGlobalComponents(app)
  installFramework(app, { hooks: requestHooks })
  const view = app.mount(root)
  ;(view.$refs.feedback as InstanceType<typeof Feedback>).show()
  await nextTick()
  const ends = () => root.textContent.includes('没有更多数据了')
  const count = () => root.querySelectorAll('.feedback-entry').length
  return { root, ends, count }
}

test('scrolling to the end brings the next page until there is none', async () => {
  answerWith(Array(25).fill('好用'))
  const { root, count, ends } = await open()
  const list = root.querySelector('.feedback-list')!
  for (const loaded of [10, 20, 25, 25]) {
    await vi.waitFor(() => expect([count(), ends()]).toEqual([loaded, loaded === 25]))
    list.dispatchEvent(new Event('scroll'))
  }
  expect(getFeedbackList).toHaveBeenCalledTimes(3)
  expect(getFeedbackList).toHaveBeenLastCalledWith({ pageNum: 3, pageSize: 10, goodsId: 7 })
})

test('nobody has said anything', async () => {
  answerWith([])
  const { ends } = await open()
  await vi.waitFor(() => expect(ends()).toBe(true))
})

test.each([
  [108, []],
  [109, ['展开', '收起', '展开']],
])('a text %i pixels high can be %j', async (height, states) => {
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(height)
  answerWith(['好用'])
  const { root, count } = await open()
  await vi.waitFor(() => expect(count()).toBe(1))
  await nextTick()
  const toggle = root.querySelector<HTMLElement>('.content-container button')
  const shown: string[] = []
  while (toggle && shown.length < 3) {
    shown.push(toggle.textContent.trim())
    toggle.click()
    await nextTick()
  }
  expect(shown).toEqual(states)
})
