/*
 * Tests the poster popup from opening to saving, with the drawing functions replaced by ones that
 * return readable strings such as `with a.png`. The shown poster therefore tells which picture it
 * was made from. Several tests hold a drawing back with a promise that they settle by hand, to
 * check what happens when the popup closes or another picture is chosen meanwhile.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { elements, logIn, mount, settle, tap, toasts } from '@tests/support'
import { sharePicture } from '@/kit/messenger'
import { getWxQrCode } from '@/service/share-code'
import { drawProductImg, drawProductInfo } from './draw-newposter'
import SharePoster from './share-poster.vue'

vi.mock('@/service/share-code')
vi.mock('@/kit/messenger')
vi.mock('@/kit/canvas', () => ({ loadPicture: async () => ({}) }))
vi.mock('./draw-newposter')
vi.mock('./draw-userPoster', () => ({ drawUserPoster: async () => 'avatar' }))

const [$saveImg, onStopSwiperPlay, onOpenSwiperPlay] = [vi.fn(), vi.fn(), vi.fn()]
/**
 * Replaced so that the released addresses can be listed; the drawings here are plain strings, not
 * real object URLs.
 */
const revoke = vi.spyOn(URL, 'revokeObjectURL').mockImplementation(() => {})
// Keeps expected failures out of the output and lets a test check that none was reported.
vi.spyOn(console, 'error').mockImplementation(() => {})

/**
 * The last entry is a video, so its poster is drawn with the placeholder picture.
 */
const bag = { title: '包', goodsId: 5, images: 'a.png,b.png,c.mp4', selectedAttrId: 3 }

function mountPoster() {
  const { view } = mount(SharePoster, { props: { onStopSwiperPlay, onOpenSwiperPlay } })
  return Object.assign(view, { $saveImg })
}

const shown = () => elements('[alt="海报"]')[0]?.getAttribute('src')

beforeEach(() => {
  vi.clearAllMocks()
  logIn()
  // Clearing the mocks keeps their implementations, so the defaults are set again here in case a
  // test has changed them.
  vi.mocked(getWxQrCode).mockResolvedValue('code')
  vi.mocked(drawProductInfo).mockImplementation(async ({ product }) => `info of ${product.title}`)
  vi.mocked(drawProductImg).mockImplementation(async ({ productImg }) => `with ${productImg}`)
})

test('each picture gets a poster, from one QR code and one info layer', async () => {
  const popup = mountPoster()
  await popup.openPopup({ product: bag })
  // Pictures 1 and 2 come up twice, but the second time their finished posters are reused: three
  // drawings in all, in the order of the first visits.
  for (const name of ['图片2', '图片3', '图片1', '图片2']) await tap(name)
  expect(shown()).toBe('with b.png')
  expect(vi.mocked(getWxQrCode).mock.calls).toEqual([
    [{ page: 'pages/product/detail', scene: 'pid=5,uid=7,aid=3' }],
  ])
  expect(drawProductInfo).toHaveBeenCalledOnce()
  expect(vi.mocked(drawProductImg).mock.calls.map(([{ productImg }]) => productImg)).toEqual([
    'a.png',
    'b.png',
    expect.stringContaining('svg'),
  ])
})

test('goods from a cart have one poster, which links to all of them', async () => {
  const popup = mountPoster()
  const productList = [{ title: '杯', image: 'cup.png' }, bag]
  // The first product supplies the picture and represents the whole cart; the code carries `S1`
  // instead of a product id.
  await popup.openPopup({ type: 'cart-order-share', productList, shareCode: 'S1' })
  expect(shown()).toBe('with cup.png')
  expect(getWxQrCode).toHaveBeenCalledWith({
    page: 'sp-marketing/share-cart/shareGood',
    scene: 'sd=S1,uid=7',
  })
  expect(vi.mocked(drawProductInfo).mock.calls[0]![0]).toMatchObject({
    posteType: 'cart-order-share',
    posteShareText: '快来看看我分享的更多好物吧!',
  })
})

test('a drawing that is cut short by closing reports no failure', async () => {
  let fail!: (error: Error) => void
  vi.mocked(drawProductImg).mockReturnValueOnce(new Promise((_, reject) => (fail = reject)))
  // Not awaited, because the drawing stays pending until `fail` is called below.
  void mountPoster().openPopup({ product: bag })
  await settle()
  await tap('关闭')
  fail(new Error('the layer is gone'))
  await settle()
  expect(console.error).not.toHaveBeenCalled()
  expect(toasts()).toEqual([])
})

test('a poster that comes after the popup was closed is not in the next one', async () => {
  const popup = mountPoster()
  let finishLate!: (poster: string) => void
  // Only the first drawing is held back; the next popup gets the default implementation and
  // finishes at once.
  vi.mocked(drawProductImg).mockReturnValueOnce(new Promise((resolve) => (finishLate = resolve)))
  void popup.openPopup({ product: bag })
  await settle()
  await tap('关闭')
  expect(onOpenSwiperPlay).toHaveBeenCalledWith(2)

  await popup.openPopup({ product: { title: '杯', images: 'cup.png' } })
  finishLate('late')
  await settle()
  expect(shown()).toBe('with cup.png')
  expect(onStopSwiperPlay).toHaveBeenCalledOnce()
  // The first opening gives back all its files, even `late`, which arrived after closing. The
  // files of the second stay, as that popup is still open.
  expect(revoke.mock.calls.flat()).toEqual(['avatar', 'info of 包', 'late'])
})

test('the picture that was chosen last shows, whichever poster is done first', async () => {
  const popup = mountPoster()
  await popup.openPopup({ product: bag })
  let finishSecond!: (poster: string) => void
  vi.mocked(drawProductImg).mockReturnValueOnce(new Promise((resolve) => (finishSecond = resolve)))
  await tap('图片2')
  await tap('图片1')
  // Picture 2 finishes after picture 1 was chosen again, and must not take its place.
  finishSecond('second')
  await settle()
  expect(shown()).toBe('with a.png')
})

// Each row fails a different stage once: the code, the info layer or the final poster. Once the
// single failure is used up, the retry reaches the default implementation.
test.each([
  ['二维码生成失败', () => vi.mocked(getWxQrCode).mockRejectedValueOnce(new Error())],
  ['绘制失败', () => vi.mocked(drawProductInfo).mockRejectedValueOnce(new Error())],
  ['绘制失败', () => vi.mocked(drawProductImg).mockRejectedValueOnce(new Error())],
])('after "%s" the same picture can be tried again', async (message, fail) => {
  const popup = mountPoster()
  fail()
  await popup.openPopup({ product: bag })
  expect(toasts()).toEqual([message])
  // With no poster yet, saving gives a notice instead of a file.
  await tap('保存图片')
  expect(toasts().at(-1)).toBe('图片正在生成中...')
  await tap('图片1')
  expect(shown()).toBe('with a.png')
})

test('a poster is saved once and sent as a picture', async () => {
  const popup = mountPoster()
  await popup.openPopup({ product: bag })
  $saveImg.mockRejectedValueOnce({ code: 12 })
  // Four save taps make three calls: the first fails and may be repeated, the second saves
  // `a.png`, the third saves `b.png`, and the fourth is skipped because that poster is already
  // saved.
  for (const name of ['保存图片', '保存图片', '图片2', '保存图片', '保存图片', '转发图片']) {
    await settle(1000)
    await tap(name)
  }
  expect($saveImg.mock.calls.flat()).toEqual(['with a.png', 'with a.png', 'with b.png'])
  expect(toasts()).toEqual(['图片已保存到相册'])
  expect(sharePicture).toHaveBeenCalledWith('with b.png')
})

// The cast lets `null` past the type, so that both kinds of missing value are covered.
test.each([undefined, null])('a product whose images are %s opens nothing', async (images) => {
  const popup = mountPoster()
  await popup.openPopup({ product: { title: '杯', images: images as never } })
  expect([popup.showPopup, vi.mocked(getWxQrCode).mock.calls]).toEqual([false, []])
})
