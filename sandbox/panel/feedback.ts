/*
 * Draws the feedback that users sent from the app, with its pictures, as a section of the panel.
 */
import { feedbackOfUsers } from '../gateway/user-feedback.ts'
import { html } from '../html.ts'
import type { Section } from './section.ts'
import { showTime } from './time.ts'

export const feedbackSection: Section = {
  title: '投诉建议',

  // The image field is a comma-separated list; an empty one splits into a single empty string,
  // which the filter drops.
  show: (world) => html`
    <ul>
      ${feedbackOfUsers(world).map(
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
      )}
    </ul>
  `,
}
