/*
 * Lists the kept SMS in the order of the `messages` table, so the newest is on top, and puts each
 * bare code in its button's `data-copy` beside the full text.
 */
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { showTime } from '../../panel/time.ts'
import { messages } from './messages.ts'

export const messageSection: Section = {
  title: '短信',

  show: (world) =>
    showList(
      messages(world).map(
        ({ mobile, text, code, sentAt }) => html`
          <li>
            <button data-copy="${code}">
              <small>${mobile} · ${showTime(sentAt)}</small>
              ${text}
            </button>
          </li>
        `,
      ),
      '应用发出的短信验证码会出现在这里，点一下即可复制。',
    ),
}
