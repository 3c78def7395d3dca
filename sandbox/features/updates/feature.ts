import { html } from '../../html.ts'
import type { Feature, Section } from '../../panel/feature.ts'
import { latestVersion, release } from './release.ts'

const offers: Record<string, string> = { optional: '可选更新', forced: '强制更新' }

const releaseSection: Section = {
  title: '版本更新',

  show: (world) => html`
    <p>最新版本 ${latestVersion(world)}：${offers[release(world).offer!] ?? '没有更新'}</p>
    <p class="hint">可选更新每天只在启动时提示一次，之后请用“账号设置”里的“检查更新”。</p>
    <form action="/sandbox/publish-update">
      <button name="offer" value="optional">发布可选更新</button>
      <button name="offer" value="forced">发布强制更新</button>
    </form>
    <form action="/sandbox/withdraw-update"><button>撤回</button></form>
  `,

  calls: {
    'publish-update'(world, { offer }) {
      Object.assign(release(world), { offer, count: release(world).count + 1 })
    },
    'withdraw-update': (world) => void delete release(world).offer,
  },
}

const reminderSection: Section = {
  title: '启动提醒',

  show: () => html`
    <p class="hint">
      未寄回的售后和未支付的上门取件会在启动和登录后提醒；带 ?as= 的链接默认不提醒。
    </p>
    <a href="/?as=6020&reminders" target="_blank">以苏晴的账号启动并提醒</a>
  `,
}

export const feature: Feature = {
  title: '启动与更新',
  sections: { release: releaseSection, reminders: reminderSection },
  pages: () => [
    {
      title: '发现新版本',
      route: '/sp-user/upgrade/upgrade-popup',
      links: [{ label: '直接打开会自行关闭', note: '先在沙盒里发布更新，再启动应用' }],
    },
  ],
}
