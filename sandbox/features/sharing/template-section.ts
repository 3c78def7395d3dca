/*
 * Lets the panel reject users' share templates. Each listed template has a form whose action names
 * the entry under `calls`, and that call changes the table which the sharing endpoints read.
 */
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { isInUse, STATE, templates } from './template-book.ts'

export const templateSection: Section = {
  title: '分享模板',

  show: (world) =>
    showList(
      templates(world)
        .filter(({ state }) => state !== STATE.REJECTED)
        .map(
          (template) =>
            html`<li>
              <small>
                ${template.uid} · ${template.shareTitle} ${isInUse(template) ? '· 使用中' : ''}
              </small>
              <form action="/sandbox/reject-template">
                <button name="id" value="${template.id}">驳回模板</button>
              </form>
            </li>`,
        ),
      '用户在“分享管理”里保存的模板会出现在这里。',
    ),

  calls: {
    'reject-template'(world, { id }) {
      // The form sends the id as text, hence `Number`. An id that matches no template is ignored.
      const template = templates(world).find((known) => known.id === Number(id))
      // The new state also ends any use of the template, which puts the shop's template back in
      // use.
      if (template) Object.assign(template, { state: STATE.REJECTED, reason: '文案涉嫌夸大宣传' })
    },
  },
}
