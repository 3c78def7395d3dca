import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'

export const resetSection: Section = {
  title: '重置',

  show: () => html`
    <p>所有数据恢复为初始样例。</p>
    <form action="/sandbox/reset"><button>全部重置</button></form>
  `,

  calls: {
    reset(world) {
      for (const name of Object.keys(world)) delete world[name]
    },
  },
}
