/*
 * Describes the account feature to the panel: one section of accounts, and pages whose links each
 * open a route as a chosen user. A link's uid selects the sample data behind the page, and its
 * query presets the page's state, so one route can be shown in several situations.
 */
import type { Feature } from '../../panel/feature.ts'
import { accountSection } from './accounts-section.ts'
import { profilePages } from './profile-pages.ts'

export const feature: Feature = {
  title: '账号',
  order: 2,
  sections: { accounts: accountSection },
  // As a function, it builds the list, picture addresses from profilePages included, on each call
  // and not when the module loads. The spread puts the profile pages between login and account
  // security.
  pages: () => [
    {
      title: '登录',
      route: '/sp-user/user/login',
      links: [
        { label: '选择登录方式', as: 'guest' },
        { label: '登录过期后', query: 'from=server', as: 'guest' },
      ],
    },
    ...profilePages(),
    {
      title: '账号安全',
      route: '/sp-user/user/safe',
      links: [
        { label: '已设支付密码', as: 6022 },
        { label: '未设支付密码', as: 6021 },
        { label: '未绑定手机号', as: 6024 },
      ],
    },
    {
      title: '绑定手机号',
      route: '/sp-user/user/bindTel',
      links: [
        { label: '首次绑定', as: 6024 },
        { label: '付款前绑定', query: 'type=payType', as: 6024 },
      ],
    },
    {
      title: '更换手机号',
      route: '/sp-user/user/changeTel',
      links: [
        { label: '验证原手机号', as: 6022 },
        { label: '为重置支付密码而验证', query: 'type=codeType', as: 6022 },
      ],
    },
    {
      title: '登录密码',
      route: '/sp-user/user/login-password',
      links: [
        { label: '修改密码', query: 'hasPassword=true', as: 6022 },
        { label: '用验证码设置', query: 'hasPassword=false', as: 6022 },
      ],
    },
    {
      title: '安全认证',
      route: '/sp-user/user/verify',
      links: [
        { label: '认证后进入账号安全', query: 'redirect=%2Fsp-user%2Fuser%2Fsafe', as: 6022 },
      ],
    },
  ],
}
