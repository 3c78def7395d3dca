/*
 * Draws the text messages sent to users; clicking one copies its code, through the data-copy
 * attribute that the panel's script looks for.
 */
import { messages } from '../gateway/messages.ts'
import { html } from '../html.ts'
import type { Section } from './section.ts'
import { showTime } from './time.ts'

export const messageSection: Section = {
  title: '短信',

  show: (world) => html`
    <ul>
      ${messages(world).map(
        ({ mobile, text, code, sentAt }) => html`
          <li>
            <button data-copy="${code}">
              <small>${mobile} · ${showTime(sentAt)}</small>
              ${text}
            </button>
          </li>
        `,
      )}
    </ul>
  `,
}
