/*
 * Mounts two product strips, one with recommended goods and one with posts, and checks what they
 * show and where their buttons lead. Small builders fill in default props, so a case states just
 * the fields it varies. Tests read the rendered DOM, tap through the support helpers, then compare
 * the opened pages from `addresses` or the emitted events.
 */
import { beforeEach, expect, test } from 'vitest'
import { addresses, buttons, logIn, mount, tap } from '@tests/support'
import GrassShow from './grass-show.vue'
import type { CircleMaterial } from './grass-show/circle-material'
import RecomendOfficer from './recomend-officer.vue'

/**
 * Also the exact payload expected of `createOrder`, so a field added here must survive into that
 * event.
 */
const hat = { goodsId: 5, goodsTitle: '草帽', goodsPrice: 59, goodsStock: 3 }

/**
 * `goods` overrides the hat's fields: `{ goodsStock: 0 }` gives a hat without stock that still
 * costs 59. The product id 7 differs from the goods id 5, so a link built from the wrong one
 * fails.
 */
function showGoods(goods: object, title = '搭配') {
  const info = { title, goodsList: [{ ...hat, ...goods }] }
  const props = { productRecomendOfficer: info, productId: 7 }
  return mount(RecomendOfficer, { props })
}

// `void` drops the return value, because Vitest would wait for a returned promise and run a
// returned function as cleanup.
beforeEach(() => void logIn())

// The suffix 起 needs a maximum above the price: 59 against 59 stays ¥59, while 79 gives ¥59起.
// Without stock, state 20 changes the wording from 已抢光 to 预热中, and neither can be bought.
test.each([
  [{}, '¥59', true],
  [{ goodsMaxPrice: 59 }, '¥59', true],
  [{ goodsMaxPrice: 79 }, '¥59起', true],
  [{ goodsStock: 0 }, '¥59已抢光', false],
  [{ goodsStock: 0, goodsState: 20 }, '¥59预热中', false],
])('goods with %o: %s', (goods, line, canBuy) => {
  const { root } = showGoods(goods)
  expect(root.querySelector('li > div')!.textContent.replace(/\s/g, '')).toBe(line)
  expect(buttons().includes('加入购物车')).toBe(canBuy)
})

test('goods are added without being opened, and a title reaches the next page whole', async () => {
  const { root, emitted } = showGoods({}, '春&夏')
  await tap('加入购物车')
  expect(emitted).toEqual([['createOrder', hat]])
  // The button lies within the goods, so this proves that its tap doesn't open their page too.
  expect(addresses()).toEqual([])
  await tap('草帽')
  await tap('更多', root)
  // Unencoded, the `&` would end the title after 春.
  expect(addresses()).toEqual([
    '/pages/product/detail?productId=5',
    `/sp-marketing/recommend/product-officer?goodsId=7&title=${encodeURIComponent('春&夏')}`,
  ])
})

/**
 * Five pictures are more than any case expects as covers, so a limit on them becomes visible.
 */
const post = (id: number, fields: Partial<CircleMaterial> = {}): CircleMaterial => ({
  id,
  title: `第${id}篇`,
  image: ['a.jpg', 'b.jpg', 'c.jpg', 'd.jpg', 'e.jpg'],
  videoUrl: [],
  ...fields,
})

const showPosts = (...detailMaterial: CircleMaterial[]) =>
  mount(GrassShow, {
    props: { detailMaterial, productId: 7, productDetail: { title: '草帽 100%' } },
  })

const search = `/sp-user/circle/search?dtype=1&productId=7&ptitle=${encodeURIComponent('草帽 100%')}&proType=1`

// The columns are posts given, posts shown, covers and links to the search page. A single post
// shows four of its five pictures, while two or more show one each. Five posts are cut to three
// and gain a second link.
test.each([
  [0, 0, 0, 1],
  [1, 1, 4, 1],
  [2, 2, 2, 1],
  [3, 3, 3, 1],
  [5, 3, 3, 2],
])(
  'of %i posts %i show, with %i covers and %i links to all',
  async (count, shown, covers, links) => {
    const posts = Array.from({ length: count }, (_, id) => post(id))
    const { root } = showPosts(...posts)
    expect(buttons().filter((text) => text.includes('篇'))).toHaveLength(shown)
    expect(root.querySelectorAll('.product-post-cover')).toHaveLength(covers)
    // Tapping every button in turn collects links to posts and to the search in one list, which
    // the filters below separate.
    for (const button of root.querySelectorAll('button')) await tap(button)
    const pages = addresses()
    expect(pages.filter((page) => page === search)).toHaveLength(links)
    expect(pages.filter((page) => page.startsWith('/sp-user/circle/detail?id='))).toHaveLength(
      shown,
    )
  },
)

test('a video shows its frame, and a post without pictures no cover', () => {
  // With no picture, the cover is a frame requested from the video's own address. The second post
  // has neither, so the list must hold one entry.
  const film = post(1, { classType: 2, image: [], videoUrl: ['a.mp4'] })
  const { root } = showPosts(film, post(2, { image: [] }))
  const covers = [...root.querySelectorAll('.product-post-cover img')]
  expect(covers.map((cover) => cover.getAttribute('src'))).toEqual([
    'a.mp4?vframe/jpg/offset/1/w/750',
  ])
})
