/*
 * Keeps a single on/off permission in a world table. The panel's form flips it through
 * `switch-floating-window`, and `allows-floating-window` reads the same flag, which starts as
 * allowed until the first switch.
 */
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { table } from '../../world.ts'

const permission = table('floatingWindow', () => ({ isAllowed: true }))

export const floatingWindowSection: Section = {
  title: '悬浮窗权限',

  show: (world) => html`
    <form action="/sandbox/switch-floating-window">
      ${permission(world).isAllowed ? '已允许' : '未允许，进入直播间时会询问'}
      <button>${permission(world).isAllowed ? '收回' : '允许'}</button>
    </form>
  `,

  calls: {
    'allows-floating-window': (world) => permission(world).isAllowed,
    'switch-floating-window': (world) =>
      (permission(world).isAllowed = !permission(world).isAllowed),
  },
}
