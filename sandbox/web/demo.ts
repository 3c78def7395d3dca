/*
 * Builds a page for trying out what passes between the app and a web page inside it. One section
 * shows the login from the query field `u`, decrypted, and the other has a button for each entry
 * of `messages`. A click posts that message to the parent window, in an array under the key `qov`.
 */
import type { WebviewMessage } from '../../src/pages/richText/appWebview/messages.ts'
import { html } from '../html.ts'
import { picture } from '../pictures.ts'
import { webPage } from './page.ts'
import type { WebRequest } from './request.ts'
import { decryptSession } from './session.ts'

/**
 * A function and not a constant, so that `picture` reads the image host when the page is
 * requested; on import the settings may still be empty. The keys serve as button labels. Each
 * message travels as JSON in `data-message`, so it can hold only what JSON can carry.
 */
const messages = (): Record<string, WebviewMessage> => ({
  换成下午茶的分享内容: {
    type: 'updateShareData',
    title: '慢下来的一杯茶',
    desc: '手作陶器与香薰，限时直降',
    link: '/web/zhuanti/home/',
    imgUrl: picture('goods/cup-teal.webp'),
    miniTitle: '慢下来的一杯茶',
    miniPath: '/pages/index/index',
    miniImage: picture('banner-home.webp'),
  },
  分享网页: { type: 'share', platform: 'h5' },
  分享小程序卡片: { type: 'share', platform: 'mini' },
  右上角改为分享小程序: { type: 'setSharePlatform', platform: 'mini' },
  右上角改为分享网页: { type: 'setSharePlatform', platform: 'h5' },
  保存图片: { type: 'downloadUrl', params: { imgURL: picture('banner-trip.webp') } },
  看大图: {
    type: 'preview',
    params: [picture('wide/bag-moon.webp'), picture('wide/sunglasses.webp')],
  },
  打开小程序: { type: 'openMin', params: { miniPath: 'pages/index/index' } },
})

/** A page that can send every web-view message that the app handles. */
export const demoPage = ({ fields }: WebRequest) =>
  webPage(
    '网页与应用',
    html`
      <section>
        <h2>应用交来的登录信息</h2>
        <code
          >${fields.u ? JSON.stringify(JSON.parse(decryptSession(fields.u)), null, 2) : '没有'}</code
        >
      </section>
      <section>
        <h2>向应用发消息</h2>
        ${Object.entries(messages()).map(
          ([label, message]) =>
            html`<button data-message="${JSON.stringify(message)}">${label}</button>`,
        )}
      </section>
      <script>
        addEventListener('click', ({ target }) => {
          const { message } = target.dataset
          if (message) parent.postMessage({ qov: [JSON.parse(message)] }, '*')
        })
      </script>
    `,
  )
