/*
 * Shows the stored feedback in the panel as a list, with a hint in its place as long as there is
 * none.
 */
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { showTime } from '../../panel/time.ts'
import { userFeedback } from './user-feedback.ts'

export const feedbackSection: Section = {
  title: '投诉建议',

  // `image` holds addresses separated by commas. Splitting an empty string still gives one empty
  // entry, which `filter(Boolean)` removes.
  show: (world) =>
    showList(
      userFeedback(world).map(
        ({ userName, contact, type, content, image, sentAt }) => html`
          <li>
            <small>${userName} · ${contact} · ${type} · ${showTime(sentAt)}</small>
            ${content}
            ${image
              .split(',')
              .filter(Boolean)
              .map((address) => html`<img src="${address}?imageView2/1/w/88/h/88" alt="" />`)}
          </li>
        `,
      ),
      '用户在“投诉建议”里提交的内容会出现在这里。',
    ),
}
