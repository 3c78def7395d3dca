import { expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { feedback } from '@/kit/feedback'
import { request } from '@/kit/http'
import { push, relaunch, topPage } from '@/kit/pages/stack'
import { startApp } from '@/kit/start'
import { installCommon } from '@/utils/common'
import { requestHooks } from '@/utils/init-hooks'
import { installShares } from '@/utils/wx-share'
import SkuList from '../sku-list.vue'

vi.mock('@/kit/http')
vi.spyOn(console, 'warn').mockImplementation(() => {})

const home = '/pages/index/index'
const skuList = '/pages/product/sku-list'

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: [home, skuList].map((path) => ({ path, window: { navigationStyle: 'custom' } })),
  entryPagePath: home.slice(1),
  loaders: {
    [home]: async () => ({ default: { render: () => null } }),
    [skuList]: async () => ({ default: SkuList }),
  },
  handlers: {},
  install(app) {
    installCommon(app)
    installShares(app)
    installGlobalComponents(app)
    installFramework(app, { hooks: requestHooks })
  },
})

async function open(specialStyle?: string) {
  vi.mocked(request).mockImplementation(async ({ url }) => ({
    status: 200,
    text: JSON.stringify({
      code: 0,
      data: url.includes('goods_list')
        ? [{ id: 7, title: '草帽', price: 139 }]
        : { goodsId: 5, title: '帽子馆', specialStyle },
    }),
    header: () => null,
  }))
  Object.assign(feedback, { toast: null })
  await relaunch(home)
  await push(`${skuList}?id=5`)
  await new Promise((resolve) => setTimeout(resolve, 10))
  const view = topPage()!.view!
  const { style } = view.$el as HTMLElement
  return {
    ground: style.backgroundImage || style.backgroundColor,
    goods: view.$el.querySelectorAll('.goods-item').length,
    toast: feedback.toast?.title,
    card: view.$shareData.miniPath,
  }
}

const gradient = 'linear-gradient(red, blue)'
const card = `${skuList}?uid=0&needLogin=1&id=5`

test.each([
  [
    { bgColor: 'red', activityId: 3 },
    { ground: 'red', goods: 1, card },
  ],
  [
    { bgColor: gradient, activityId: 3 },
    { ground: gradient, goods: 1, card },
  ],
  [{ activityId: 3 }, { ground: '', goods: 1, card }],
  [{ bgColor: 'red' }, { ground: 'red', goods: 0, toast: '请配置活动ID' }],
  [undefined, { ground: '', goods: 0, toast: '请配置活动ID' }],
])('a product that looks like %j', async (style, shown) => {
  expect(await open(style && JSON.stringify(style))).toMatchObject(shown)
})

test('a look that cannot be read leaves the page as it was', async () => {
  expect(await open('{')).toMatchObject({ goods: 0, toast: undefined })
  expect(topPage()!.view!.$el.textContent).toContain('帽子馆')
})
