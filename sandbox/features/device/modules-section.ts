/*
 * Keeps a log of native module calls that arrives in batches of text lines, and shows it in the
 * panel.
 */
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { table } from '../../world.ts'

const maxKept = 50

/** What the app has told the phone's native modules, newest first. */
const moduleCalls = table('moduleCalls', (): string[] => [])

export const moduleSection: Section = {
  title: '原生模块',

  show: (world) => html`
    ${showList(
      moduleCalls(world).map((line) => html`<li><small>${line}</small></li>`),
      '应用对推送、客服、统计和支付模块的调用会出现在这里。',
    )}
    <a href="/?bare" target="_blank">在没有这些模块的手机上打开</a>
  `,

  calls: {
    'note-module-calls'(world, { lines = '' }) {
      // A batch arrives oldest first, so it is reversed: "a\nb" puts b, then a, ahead of the older
      // lines.
      moduleCalls(world).unshift(...lines.split('\n').reverse())
      moduleCalls(world).splice(maxKept)
    },
  },
}
