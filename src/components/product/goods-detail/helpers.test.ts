/*
 * Checks the helpers of the detail page as plain functions, without mounting the page. Small
 * factories and base objects such as sku, product, opened and nothing hold the defaults, and each
 * case states only what differs from them. Most checks are tables of input and expected output, so
 * a new rule usually needs just one more row.
 */
import { expect, test, vi } from 'vitest'
import type { ProductDetail, ProductSku, SkuInfo } from '@/service/product'
import { anchorAt, measureAnchors } from './anchors'
import type { Anchor } from './anchors'
import { campaignRows } from './campaign-rows'
import { attributeFacts, readNotes } from './facts'
import { distinctByThumb, variantOf } from './variant'
import { readOptions } from './options'
import type { DetailOptions } from './options'
import { shareCardOf } from './share-card'
import type { SecondaryData } from './secondary'

// Expected objects list only the fields that matter, as toMatchObject ignores the rest. The third
// case shows that the sources are merged field by field: the direct productId 3 beats pid=12,
// while skuId still comes from the scene.
test.each<[DetailOptions, Partial<ReturnType<typeof readOptions>>]>([
  [{}, { productId: '', skuId: 0, selectedAttrId: 0, isHalf: false, noBuy: false }],
  [{ scene: encodeURIComponent('pid=12,uid=5,aid=7') }, { productId: '12', selectedAttrId: 7 }],
  [
    { productId: 3, scene: 'pid=12,skuId=4' },
    { productId: 3, skuId: 4 },
  ],
  [{ noBuy: '1' }, { noBuy: true }],
  [{ noBuy: 2 }, { noBuy: false }],
  [
    { isChooseSku: '1', isChecked: 'false' },
    { isChooseSku: true, isChecked: false },
  ],
  [{ room_id: 8 }, { roomId: '8', liveSource: '' }],
  [
    { room_id: 8, isHalf: true },
    { roomId: '8', liveSource: 'qovlive' },
  ],
])('%o opens %o', (options, expected) => {
  expect(readOptions(options)).toMatchObject(expected)
})

/**
 * Each SKU carries its own value and the shared value 90, so a filter on 90 would match them all.
 * The market price is 10 above the price, which keeps the two ranges distinguishable.
 */
const sku = (skuId: number, value: number, price: number, thumb = ''): ProductSku => ({
  skuId,
  properties: `${value}`,
  propertiesName: '',
  attributes: [{ id: value }, { id: 90 }],
  price,
  marketPrice: price + 10,
  stock: 1,
  thumb,
})

/**
 * The main attribute comes second on purpose: code that took the first attribute instead of
 * looking for mainAttr would fail here.
 */
const skuInfo: SkuInfo = {
  attrList: [
    { id: 1, name: '尺码', values: [{ id: 90, value: '均码' }] },
    {
      id: 2,
      name: '颜色',
      mainAttr: 1,
      values: [
        { id: 7, value: '红' },
        { id: 8, value: '蓝' },
      ],
    },
  ],
  skuList: [sku(1, 7, 30), sku(2, 8, 5), sku(3, 7, 0), sku(4, 7, 20)],
}

test('a variant has its own title, prices and SKUs', () => {
  // Value 7 belongs to SKUs 1, 3 and 4 with prices 30, 0 and 20, hence the range 0 to 30 and
  // market prices from 10 to 40. The 0 proves that a free SKU counts as a price and is not taken
  // for a missing one.
  const { product, skuInfo: rest } = variantOf(skuInfo, 7)!
  expect(product).toEqual({
    title: '红',
    price: 0,
    maxPrice: 30,
    marketPrice: 10,
    maxMarketPrice: 40,
    selectedAttrId: 7,
    selectedAttr: skuInfo.attrList[1],
  })
  expect(rest.skuList.map(({ skuId }) => skuId)).toEqual([1, 3, 4])
  // No SKU and no attribute has value 9, so there is no variant to show.
  expect(variantOf(skuInfo, 9)).toBeUndefined()
  // The type does not allow null, hence the cast. For both values the price must be absent
  // altogether, not 0.
  for (const price of [undefined, null] as never[]) {
    const hidden = { ...skuInfo, skuList: [{ ...sku(1, 7, 30), price }] }
    expect(variantOf(hidden, 7)!.product).not.toHaveProperty('price')
  }
})

test('one chip for each picture, in stock if possible', () => {
  // Picture a belongs to SKU 1, which is sold out, and to SKUs 3 and 4, so the first one in stock,
  // 3, stands for it. Picture b has only the sold-out SKU 2, which is kept. The chips stay in the
  // order in which the pictures first appear.
  const soldOut = [sku(1, 7, 1, 'a'), sku(2, 7, 1, 'b')].map((one) => ({ ...one, stock: 0 }))
  const skus = [...soldOut, sku(3, 8, 1, 'a'), sku(4, 9, 1, 'a')]
  expect(distinctByThumb(skus).map(({ skuId }) => skuId)).toEqual([3, 2])
})

const product: ProductDetail = {
  goodsId: 5,
  title: '草帽',
  images: '',
  banners: [],
  _banners: [],
  image: 'own.png',
}
const opened = { productId: 5, selectedAttrId: 0, isChooseSku: false }
const path = '/pages/product/detail?productId=5'

// Each expected list holds the title, the description, the mini-program path and the picture. The
// template picture counts only together with shareTemplate, as cases two and three show; with the
// flag but no such picture, the last case falls back to the product's own image.
test.each([
  [{}, {}, ['草帽', '草帽', path, 'own.png']],
  [
    { shareTitle: '夏天', shareDesc: '快来', shareImage: 'share.png', shareTemplateImage: 'x.png' },
    { selectedAttrId: 7 },
    ['夏天', '快来', `${path}&attrId=7`, 'share.png'],
  ],
  [
    { shareImage: 'share.png', shareTemplate: 1, shareTemplateImage: 'template.png' },
    { selectedAttrId: 7, isChooseSku: true },
    ['草帽', '草帽', `${path}&attrId=7&isChooseSku=1`, 'template.png'],
  ],
  [{ shareTemplate: 1 }, {}, ['草帽', '草帽', path, 'own.png']],
])('shared with %o, opened with %o', (fields, query, [title, desc, miniPath, picture]) => {
  // toEqual checks the whole card, so the web and mini-program fields must agree on title and
  // picture.
  expect(shareCardOf({ ...product, ...fields }, { ...opened, ...query })).toEqual({
    title,
    desc,
    link: `/web/qov${miniPath}`,
    imgUrl: picture,
    miniTitle: title,
    miniPath,
    miniImage: picture,
  })
})

const gift = { id: 1, title: '', joinNum: 100, joinType: 1, hasMore: false }
const discount = { id: 1, discountContent: '满599减60' }
/**
 * Mixes the empty forms that an answer can take, namely an empty object, an empty list, null, 0
 * and undefined. None of them may produce a row.
 */
const nothing: SecondaryData = {
  discount: {},
  orderDiscountInfo: null,
  productGroupList: [],
  jielongActiveList: [],
  pointsGoodsDes: {},
  drawId: null,
  puzzleId: 0,
  groupRelay: null,
  courtesyObj: undefined,
}

// The orderDiscountInfo cases pin down the rule text: a known activityType without an amount reads
// 0, while a missing activityType leaves the rule out.
test.each<[SecondaryData, string[]]>([
  [nothing, []],
  [
    { discount: { reducePrice: discount, freeShipping: discount } },
    ['满减 满599减60', '满包邮 满599减60'],
  ],
  [
    { orderDiscountInfo: { id: 1, activityType: 2, payAmount: 50 } },
    ['下单换购 下单累计满 50 元可换购商品'],
  ],
  [{ orderDiscountInfo: { id: 1, activityType: 3 } }, ['下单换购 下单累计满 0 件可换购商品']],
  [{ orderDiscountInfo: { id: 1, payAmount: 50 } }, ['下单换购 下单累计满 可换购商品']],
  [{ promotion: { id: 1 } }, ['超值换购 下单满元可换购']],
  [{ promotion: { id: 1, payAmount: null as never } }, ['超值换购 下单满元可换购']],
  [
    { orderDiscountInfo: { id: 1, activityType: 1, payAmount: null as never } },
    ['下单换购 下单累计满 0 元可换购商品'],
  ],
  [{ courtesyObj: gift }, ['前N有礼 前100名支付可获取赠品']],
  [{ courtesyObj: { ...gift, joinType: 3 } }, ['前N有礼 前100件支付可获取赠品']],
  [{ groupRelay: { id: 1 } }, ['团购接龙 下单即可参与团购']],
  [
    { jielongActiveList: [{ id: 1, title: '晒单', topicClap: '#', topicName: '慢生活' }] },
    ['#慢生活 晒单'],
  ],
])('the campaigns of %o', (secondary, texts) => {
  expect(campaignRows(5, secondary).map(({ label, text }) => `${label} ${text}`)).toEqual(texts)
})

test.each<[SecondaryData, string | undefined]>([
  [{ promotion: { id: 1 } }, '/sp-marketing/product/promotion?id=1'],
  [{ promotion: {} as never }, undefined],
  [{ buyRank: [{ id: 1 }] }, '/sp-marketing/consume-rank/detail?id=1'],
  [{ buyRank: [{ id: 1 }, { id: 2 }] }, '/sp-marketing/consume-rank/list?goodsId=5'],
  [{ courtesyObj: gift }, '/sp-marketing/courtesy/pre-courtesydetail?freebieId=1'],
  [{ courtesyObj: { ...gift, hasMore: true } }, '/sp-marketing/courtesy/pre-courtesy?productId=5'],
  [
    { pointsGoodsDes: { labelText: '双倍', descr: '<p>' } },
    '/sp-marketing/sign-in/rule?productId=5',
  ],
  [{ pointsGoodsDes: { labelText: '双倍' } }, undefined],
])('the campaign %o links to %s', (secondary, url) => {
  // Only the first row is examined, so each case should enable a single campaign. The route is
  // decoded to keep the expected addresses readable, and a row without a link gives undefined.
  const value = campaignRows(5, secondary)[0]!.link?.value as { route: string } | undefined
  expect(value && decodeURIComponent(value.route)).toBe(url)
})

test('health attributes follow the first row; unreadable notes are dropped', () => {
  const rows = (labels: string[]) => labels.map((label) => ({ label, value: '…' }))
  const health = {
    attributeList: [
      { name: '能量', val: '8' },
      { name: '图', val: 'x.png', type: 'image' },
    ],
  }
  // Only the first label varies. 材质 appears again after the attributes, whereas 品牌 does not.
  const labels = (first: string) =>
    attributeFacts(rows([first, '产地']), health).map(({ label }) => label)
  expect(labels('品牌')).toEqual(['品牌', '能量', '产地'])
  expect(labels('材质')).toEqual(['材质', '能量', '材质', '产地'])

  // The broken JSON below logs a warning, which would otherwise clutter the test output.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect(readNotes('[{"name":"发货","value":"今天","boldStyle":1}]')).toMatchObject([
    { label: '发货', value: '今天', bold: 1 },
  ])
  expect([readNotes('[{'), readNotes()]).toEqual([[], []])
})

/** Sections of 100 pixels each. */
function offsetsOf(...sections: string[]) {
  // The root is never attached, so its own top is 0 and the stubbed tops of its children are the
  // only positions that count.
  const root = document.createElement('div')
  sections.forEach((section, index) => {
    const element = root.appendChild(document.createElement('div'))
    // An empty name stands for a section without an anchor, which still takes up its 100 pixels.
    if (section) element.dataset.section = section
    element.getBoundingClientRect = () => new DOMRect(0, 100 * index)
  })
  return measureAnchors(root, 44)
}

// The header takes 44 pixels, so the third section, at 200, is reached at 156 and the sixth, at
// 500, at 456. Of two sections with one name the first counts. In the second case grassShow is
// missing and shares the offset 156 with goodsInfo, and the later anchor wins.
test.each<[string[], Record<number, Anchor>]>([
  [
    ['', '', 'grassShow', '', 'grassShow', 'goodsInfo'],
    { 155: 'bannerbox', 156.5: 'grassShow', 455: 'grassShow', 456: 'goodsInfo' },
  ],
  [['', '', 'goodsInfo', 'goodsInfo'], { 155: 'bannerbox', 156: 'goodsInfo' }],
])('the current anchor on a page of %o', (sections, anchors) => {
  const offsets = offsetsOf(...sections)
  // Object keys are strings, so the scroll positions have to be turned back into numbers.
  for (const [scrollTop, anchor] of Object.entries(anchors)) {
    expect(anchorAt(offsets, Number(scrollTop))).toBe(anchor)
  }
})
