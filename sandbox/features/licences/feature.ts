/*
 * Adds the licences page to the sandbox panel, together with a section that shows pending captcha
 * codes so a tester can type them in.
 */
import { html } from '../../html.ts'
import type { Feature } from '../../panel/feature.ts'
import { captchas } from './captcha.ts'

export const feature: Feature = {
  title: '经营资质',
  sections: {
    captchas: {
      title: '图片验证码',
      show(world) {
        // A code vanishes from this list once it has been used.
        const codes = Object.entries(captchas(world)).map(([uid, code]) => `${uid}：${code}`)
        return html`<p>${codes.join('，') || '没有待输入的验证码'}</p>`
      },
    },
  },
  pages: () => [
    {
      title: '经营资质',
      route: '/sp-marketing/product/business',
      links: [
        { label: '商品的资质', query: 'productId=1301', as: 6022 },
        { label: '没有资质图片的商品', query: 'productId=1001', as: 6022 },
        { label: '店铺的证照', query: 'jexShopId=6021', as: 6022 },
      ],
    },
  ],
}
