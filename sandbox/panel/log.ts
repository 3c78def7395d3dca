/*
 * Draws the log records that the app sent as a section of the panel.
 */
import { html } from '../html.ts'
import { logRecords } from '../log.ts'
import type { Section } from './section.ts'
import { showTime } from './time.ts'

export const logSection: Section = {
  title: '日志',

  // Only a null or undefined uid shows as logged out; a uid of 0 would be printed.
  show: (world) => html`
    <ol>
      ${logRecords(world).map(
        ({ type, page, data, uid, receivedAt }) => html`
          <li>
            <small>${showTime(receivedAt)} · ${type} · ${uid ?? '未登录'}</small>
            ${page}
            <code>${data}</code>
          </li>
        `,
      )}
    </ol>
  `,
}
