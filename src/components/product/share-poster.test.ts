import { createApp } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import FixBar from '@/components/common/fix-bar.vue'
import { installFramework } from '@/framework/install'
import { sharePicture } from '@/kit/messenger'
import { getWxQrCode } from '@/service/share-code'
import { changeCurrentUser } from '@/service/user/app'
import { requestHooks } from '@/utils/init-hooks'
import { drawProductImg, drawProductInfo } from './draw-newposter'
import SharePoster from './share-poster.vue'

vi.mock('@/service/share-code')
vi.mock('@/kit/messenger')
vi.mock('@/kit/canvas', () => ({ loadPicture: async () => ({}) }))
vi.mock('./draw-newposter')
vi.mock('./draw-userPoster', () => ({ drawUserPoster: async () => 'avatar' }))

const [$toast, $saveImg, onStopSwiperPlay, onOpenSwiperPlay] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()]
const giveBack = vi.spyOn(URL, 'revokeObjectURL').mockImplementation(() => {})
vi.spyOn(console, 'error').mockImplementation(() => {})

const bag = { title: '包', goodsId: 5, images: 'a.png,b.png,c.mp4', selectedAttrId: 3 }
const settle = () => new Promise((resolve) => setTimeout(resolve))

function place() {
  const root = document.body.appendChild(document.createElement('div'))
  const app = createApp(SharePoster, { onStopSwiperPlay, onOpenSwiperPlay })
  installFramework(app, { hooks: requestHooks })
  app.component('FixBar', FixBar)
  Object.assign(app.config.globalProperties, { $toast, $saveImg })
  const popup = app.mount(root) as InstanceType<typeof SharePoster>
  const shown = () => root.querySelector('[alt="海报"]')?.getAttribute('src')
  async function tap(name: string) {
    const named = (button: Element) =>
      (button.getAttribute('aria-label') ?? button.textContent.trim()) === name
    ;[...root.querySelectorAll('button')].find(named)!.click()
    await settle()
  }
  return { popup, shown, tap }
}

beforeEach(() => {
  vi.clearAllMocks()
  document.body.replaceChildren()
  changeCurrentUser({ uid: 7, token: 'T7' })
  vi.mocked(getWxQrCode).mockResolvedValue('code')
  vi.mocked(drawProductInfo).mockImplementation(async ({ product }) => `info of ${product.title}`)
  vi.mocked(drawProductImg).mockImplementation(async ({ productImg }) => `with ${productImg}`)
})

test('each picture gets a poster, and they share what they have in common', async () => {
  const { popup, shown, tap } = place()
  await popup.openPopup({ product: bag })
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

test('goods from a cart have one poster, which leads to all of them', async () => {
  const { popup, shown } = place()
  const productList = [{ title: '杯', image: 'cup.png' }, bag]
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

test('a poster that comes after the popup was closed is not in the next one', async () => {
  const { popup, shown, tap } = place()
  let finishLate!: (poster: string) => void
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
  expect(giveBack.mock.calls.flat()).toEqual(['avatar', 'info of 包', 'late'])
})

test('the picture that was chosen last shows, whichever poster is done first', async () => {
  const { popup, shown, tap } = place()
  await popup.openPopup({ product: bag })
  let finishSecond!: (poster: string) => void
  vi.mocked(drawProductImg).mockReturnValueOnce(new Promise((resolve) => (finishSecond = resolve)))
  await tap('图片2')
  await tap('图片1')
  finishSecond('second')
  await settle()
  expect(shown()).toBe('with a.png')
})

test.each([
  ['二维码生成失败', () => vi.mocked(getWxQrCode).mockRejectedValueOnce(new Error())],
  ['绘制失败', () => vi.mocked(drawProductInfo).mockRejectedValueOnce(new Error())],
  ['绘制失败', () => vi.mocked(drawProductImg).mockRejectedValueOnce(new Error())],
])('after "%s" the same picture can be tried again', async (message, fail) => {
  const { popup, shown, tap } = place()
  fail()
  await popup.openPopup({ product: bag })
  expect($toast.mock.calls).toEqual([[message]])
  await tap('保存图片')
  expect($toast).toHaveBeenLastCalledWith('图片正在生成中...')
  await tap('图片1')
  expect(shown()).toBe('with a.png')
})

test('a poster is saved once and sent as a picture', async () => {
  vi.useFakeTimers({ toFake: ['performance'] })
  const { popup, tap } = place()
  await popup.openPopup({ product: bag })
  $saveImg.mockRejectedValueOnce({ code: 12 })
  for (const name of ['保存图片', '保存图片', '图片2', '保存图片', '保存图片', '转发图片']) {
    vi.advanceTimersByTime(1000)
    await tap(name)
  }
  expect($saveImg.mock.calls.flat()).toEqual(['with a.png', 'with a.png', 'with b.png'])
  expect($toast.mock.calls).toEqual([['图片已保存到相册']])
  expect(sharePicture).toHaveBeenCalledWith('with b.png')
})

test('a product that does not know its pictures opens nothing', async () => {
  const { popup } = place()
  await popup.openPopup({ product: { title: '杯' } })
  expect([popup.showPopup, vi.mocked(getWxQrCode).mock.calls]).toEqual([false, []])
})
