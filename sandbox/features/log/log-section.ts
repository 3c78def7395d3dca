/*
 * Renders the stored log records as list items, in the newest-first order that logRecords keeps. A
 * record without a uid is labelled 未登录, and showList also receives a hint text.
 */
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { showTime } from '../../panel/time.ts'
import { logRecords } from './records.ts'

export const logSection: Section = {
  title: '最近的记录',

  show: (world) =>
    showList(
      logRecords(world).map(
        ({ type, page, data, uid, receivedAt }) => html`
          <li>
            <small>${showTime(receivedAt)} · ${type} · ${uid ?? '未登录'}</small>
            ${page}
            <code>${data}</code>
          </li>
        `,
      ),
      '应用上报的页面访问、事件和脚本错误会出现在这里。',
    ),
}
