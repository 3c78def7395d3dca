import type { Feature } from '../../panel/feature.ts'
import { settings } from '../../settings.ts'

const topic = (name: string) => encodeURIComponent(`${settings.VITE_WEB_SITE}/zhuanti/${name}/`)

export const feature: Feature = {
  title: '网页',
  pages: () => [
    {
      title: '可分享的网页',
      route: '/pages/richText/appWebview',
      links: [
        { label: '与应用互发消息', query: `url=${topic('demo')}` },
        { label: '在线客服', query: `url=${topic('qiyukf')}` },
        { label: '专题：春日轻装出发', query: `url=${topic('trip')}` },
      ],
    },
    {
      title: '无标题栏的网页',
      route: '/pages/richText/headlessWebview',
      links: [{ label: '收到登录信息', query: `url=${topic('demo')}`, as: 6022 }],
    },
    {
      title: '普通网页',
      route: '/pages/richText/webview',
      links: [{ label: '个人信息收集清单', query: `url=${topic('privacy/qov-user')}` }],
    },
  ],
}
