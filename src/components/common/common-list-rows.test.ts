/*
 * Counts calls of `renderRow` from a slot to show that a change in a long list renders only the
 * rows it touches. `Feed` keeps the result that the list hands back through `input`, and the tests
 * either load a page or write to that result.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { defineComponent } from 'vue'
import { element, mount, settle } from '@tests/support'
import CommonListRows from './common-list-rows.vue'

interface Post {
  id: number
  likes: { count: number }
}

const numbers = (count: number, from = 0) => Array.from({ length: count }, (_, at) => from + at)
/**
 * Stands in the row's template, so one call means one rendering of that row.
 */
const renderRow = vi.fn((post: Post, index: number) => `${index}:${post.likes.count}`)
const renderedIds = () => renderRow.mock.calls.map(([{ id }]) => id)

const Feed = defineComponent({
  components: { CommonListRows },
  data: () => ({ result: undefined as { list: Post[] } | undefined }),
  methods: {
    renderRow,
    // Page 2 holds the ids 30 to 59, so ids equal row indexes.
    load: ({ pageNum }: { pageNum: number }) => ({
      list: numbers(30, 30 * (pageNum - 1)).map((id) => ({ id, likes: { count: 0 } })),
    }),
  },
  template: `
    <CommonList ref="list" auto-load list-type="page" :func="load" :value="result" @input="result = $event">
      <CommonListRows v-slot="{ row, index }" :rows="result.list">
        <p :id="'post' + row.id">{{ renderRow(row, index) }}</p>
      </CommonListRows>
    </CommonList>`,
})

let feed: InstanceType<typeof Feed>

beforeEach(async () => {
  feed = mount(Feed).view
  await settle()
  // Forgets the first page's renderings, so that the tests count only their own.
  renderRow.mockClear()
})

test('appending a page renders only its rows', async () => {
  await (feed.$refs.list as { onload(): Promise<void> }).onload()
  expect(renderedIds()).toEqual(numbers(30, 30))
  expect(element('#post59').textContent).toBe('59:0')
})

test.each<[string, (posts: Post[]) => unknown]>([
  ['a field', (posts) => (posts[14]!.likes = { count: 1 })],
  ['a nested field', (posts) => posts[14]!.likes.count++],
  ['the whole row', (posts) => (posts[14] = { id: 14, likes: { count: 1 } })],
])('writing %s re-renders that row alone, in place', async (_name, write) => {
  // Taken before the write: the new text must appear in this same element, so a replaced element
  // would fail.
  const row = element('#post14')
  write(feed.result!.list)
  await settle()
  expect(renderedIds()).toEqual([14])
  expect(row.textContent).toBe('14:1')
})
