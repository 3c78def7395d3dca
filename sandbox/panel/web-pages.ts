/*
 * Links to web pages that the app shows in its own web views.
 */
import { html } from '../html.ts'
import { settings } from '../settings.ts'
import type { Section } from './section.ts'

/**
 * Each value holds the app's view, then the folder of the web page.
 */
const pages = {
  '网页与应用（可互发消息）': ['appWebview', 'demo'],
  '网页与应用（交来登录信息）': ['headlessWebview', 'demo'],
  在线客服: ['appWebview', 'qiyukf'],
  '专题：春日轻装出发': ['appWebview', 'trip'],
}

/** The maker's web pages, inside the app. */
export const webPageSection: Section = {
  title: '网页',

  // The address is encoded because it travels inside the query of the app's route.
  show: () => html`
    <ul>
      ${Object.entries(pages).map(([title, [view, page]]) => {
        const url = encodeURIComponent(`${settings.VITE_WEB_SITE}/zhuanti/${page}/`)
        return html`<li>
          <a href="/#/pages/richText/${view}?url=${url}" target="_blank">${title}</a>
        </li>`
      })}
    </ul>
  `,
}
