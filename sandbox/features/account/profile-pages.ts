/*
 * Lists the profile pages for the panel, with links that show each page in different states. The
 * state comes from the sample user named by as, from the query, or from inMessenger, which marks
 * the links meant for use inside WeChat. A note tells the tester what to enter.
 */
import type { Page } from '../../panel/feature.ts'
import { picture } from '../../pictures.ts'

/**
 * The authorization endpoint refuses a request that lacks either value, so both links carry this
 * pair.
 */
const callingApp = 'source=notes&openId=notes-1027'
/**
 * Encoding keeps characters such as & or ? in the picture's address from ending the appIcon value
 * early.
 */
const appIcon = () => encodeURIComponent(picture('goods/cup-teal.webp'))

export const profilePages = (): Page[] => [
  {
    title: '个人信息',
    route: '/sp-user/user/info',
    links: [
      { label: '已绑定优惠码', as: 6022 },
      { label: '戴着头像框', as: 6023 },
      { label: '未绑定手机号', as: 6024 },
    ],
  },
  {
    title: '修改个人信息',
    route: '/sp-user/user/edit',
    links: [
      { label: '三个头像框', as: 6022 },
      { label: '戴着头像框', as: 6023 },
      { label: '没有头像框', as: 6024 },
    ],
  },
  {
    title: '我的头衔',
    route: '/sp-user/user/title',
    links: [
      { label: '三个头衔，戴着两个', as: 6022 },
      { label: '没有头衔', as: 6024 },
    ],
  },
  {
    title: '优惠码',
    route: '/sp-user/user/code',
    links: [
      { label: '已绑定', as: 6022, note: '可以改为 5101' },
      { label: '未绑定', as: 6021, note: '可以填 6023' },
      { label: '已注销', query: 'discountCodeStatus=30', as: 6020 },
    ],
  },
  {
    title: '绑定其他小程序',
    route: '/sp-user/user/auth-login',
    links: [
      {
        label: '在微信里',
        query: `${callingApp}&appName=好物笔记&appIcon=${appIcon()}`,
        as: 6022,
        inMessenger: true,
      },
      { label: '没有名称', query: callingApp, as: 6022, inMessenger: true },
    ],
  },
  {
    title: '设置头像昵称',
    route: '/sp-user/user/avatar',
    links: [{ label: '在微信里', as: 6024, inMessenger: true }],
  },
]
