/*
 * Checks what pages get back from product requests: resized pictures in the HTML, banner entries,
 * parameter rows, escaped request URLs and add-on prices. Tests of the detail fields go through
 * `load`, which registers a canned answer before it asks for product 5. The timing test calls
 * `rewriteImageSources` directly.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { answer, logIn, sent } from '@tests/support'
import { rewriteImageSources } from './image-sources'
import { getProductDetail, getPromotion, getPromotionProductSkuInfo } from './index'

const warn = vi.spyOn(console, 'warn')

/**
 * `fields` is spread last, so a test can replace the defaults, such as the empty `images`.
 */
function load(fields: object) {
  answer('', { goodsId: 5, title: '草帽', images: '', ...fields })
  return getProductDetail(5)
}

const askedUrl = () => sent().at(-1)!.url

// The spy is shared by the whole module, so its count must restart for the table test to count
// only its own warnings.
beforeEach(() => {
  logIn()
  warn.mockClear()
})

// Without a second column, `sized` defaults to `content`, so the HTML must come back unchanged. In
// the last row the tag match stops at the unpaired quote, so the `src` behind it isn't seen.
test.each([
  ['<p>1 < 2</p><IMG alt="a > b" SRC="a.jpg?x=1">', '<p>1 < 2</p><IMG alt="a > b" SRC="a.jpg?s">'],
  ["<img src='a.jpg'/><img src='a.jpg'/>", "<img src='a.jpg?s'/><img src='a.jpg?s'/>"],
  ['<img data-src="b.jpg" src=a.jpg width=1>', '<img data-src="b.jpg" src=a.jpg?s width=1>'],
  ['<img src="a.MOV"><img src="data:image/gif;base64,R0">', undefined],
  ['src="a.jpg" <image src="a.jpg"><img src="">', undefined],
  ['<img alt="never closed src=a.jpg', undefined],
])('the pictures in %s', async (content, sized = content) => {
  expect(await load({ content, contentPicParm: '?s' })).toMatchObject({ content: sized })
})

test.each(['<img ', '<img "', '<img \'"', '<img src=', '<img a '])(
  'thousands of unclosed %j take about as long as closed ones',
  (odd) => {
    vi.useRealTimers()
    // `repeat` drops the fraction, so each text has about 100,000 characters: 20,000 copies of
    // `<img ` or 7,692 of `<img src="a">`.
    const html = (tag: string) => tag.repeat(100_000 / tag.length)
    // The quickest of several runs: a busy machine may pause any one of them.
    const timeOf = (tag: string) =>
      Math.min(
        ...Array.from({ length: 5 }, () => {
          const start = performance.now()
          rewriteImageSources(html(tag), (url) => url)
          return performance.now() - start
        }),
      )
    // The limit is relative to closed tags on the same machine, so a slow machine doesn't fail the
    // test.
    expect(timeOf(odd)).toBeLessThan(50 * timeOf('<img src="a">'))
  },
)

test('the banner holds pictures and videos', async () => {
  // The trailing comma must not yield an empty banner, and `mp4.png` must count as a picture
  // although its name contains a video extension.
  const images = 'a.jpg?x=1,b.mp4,c.MOV?x=1,mp4.png,'
  const product = await load({ images, image: 'a.jpg' })
  expect(product).toMatchObject({
    image: 'a.jpg?origin',
    images: 'a.jpg?origin,b.mp4,c.MOV?x=1,mp4.png?origin',
    _banners: ['a.jpg?origin', 'mp4.png?origin'],
  })
  const frame = '?vframe/jpg/offset/0/w/360/h/360'
  expect(product.banners).toEqual([
    { type: 'image', url: 'a.jpg?origin', title: '草帽', image: 'a.jpg?origin' },
    { type: 'video', url: 'b.mp4', title: '草帽', image: `b.mp4${frame}` },
    { type: 'video', url: 'c.MOV?x=1', title: '草帽', image: `c.MOV${frame}` },
    { type: 'image', url: 'mp4.png?origin', title: '草帽', image: 'mp4.png?origin' },
  ])
  const { banners } = await load({ images: 'b.mp4', videoCover: 'b.jpg' })
  expect(banners[0]!.image).toBe('b.jpg')
})

const table = [
  ['材质', '产地', '尺寸'],
  ['草', '', '大'],
]

// The last column is the number of warnings. Two styles for three labels give no rows and one
// warning, while a missing table gives an empty list silently.
test.each([
  [table, [{ bold: 1 }, {}, { colorStyle: 'red' }], ['材质', '尺寸'], 0],
  [table, [{}, {}], undefined, 1],
  ['[[', [], undefined, 1],
  [undefined, undefined, [], 0],
])('a table of %j styled %j', async (parameter, parameterStyle, labels, warnings) => {
  // Strings pass unchanged so that `[[` arrives as broken JSON.
  const text = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value))
  const product = await load({
    parameter: text(parameter),
    parameterStyle: text(parameterStyle),
    guarantee: [null, { title: '正品保障' }],
  })
  expect(product.transportAttr?.map(({ label }) => label)).toEqual(labels)
  expect(product).toMatchObject({ title: '草帽', guarantee: [{ title: '正品保障' }] })
  expect(warn).toHaveBeenCalledTimes(warnings)
})

test('extra fields cannot override the product id', async () => {
  answer('', { goodsId: 5, title: '草帽', images: '' })
  await getProductDetail(5, { goodsId: 6, source: 'qovlive' })
  // The product id wins over the 6 in the extra fields.
  expect(askedUrl()).toMatch(/\?goodsId=5&source=qovlive$/)
  await getPromotion('5/../6?a')
  expect(askedUrl()).toMatch(/goods_detail\/5%2F\.\.%2F6%3Fa$/)
})

test('add-on goods use their promotion price', async () => {
  answer('', { attrList: [], skuList: [{ skuId: 1, price: 99, promotionActivityPrice: 9.9 }] })
  expect((await getPromotionProductSkuInfo(5)).skuList[0]).toMatchObject({ skuId: 1, price: 9.9 })
})
