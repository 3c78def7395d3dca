/*
 * Lists the accounts of a world in the sandbox panel, with buttons that copy their phone number
 * and passwords. The form on each entry sends its `uid` to `expire-login`, while `log-in` returns
 * a fresh login for a `uid`. Both calls work on the records that the list shows.
 */
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { accounts, logIn } from './accounts.ts'
import type { Account } from './accounts.ts'

const grades = { 10: '普通会员', 20: 'SVIP会员', 40: '店主' }

/**
 * An absent or empty value, such as the phone of account 6024, shows 无 instead of a button.
 */
const copied = (label: string, value?: string) =>
  value
    ? html`<dt>${label}</dt>
        <dd><button data-copy="${value}">${value}</button></dd>`
    : html`<dt>${label}</dt>
        <dd>无</dd>`

const showAccount = (account: Account) => html`
  <li class="account">
    <img src="${account.userPhoto}" alt="" />
    <div>
      <b>${account.userName}</b> <small>${grades[account.grade]}</small>
      <dl>
        ${copied('手机号', account.userPhone)} ${copied('登录密码', account.password)}
        ${copied('支付密码', account.payPassword)}
      </dl>
      <form action="/sandbox/expire-login">
        <button name="uid" value="${account.uid}" ${account.tokens.length ? '' : 'disabled'}>
          令登录过期
        </button>
        <a href="/?as=${account.uid}" target="_blank">以此账号进入</a>
      </form>
    </div>
  </li>
`

export const accountSection: Section = {
  title: '样例账号',

  show: (world) =>
    html`<ul class="accounts">
      ${accounts(world).map(showAccount)}
    </ul>`,

  calls: {
    'expire-login'(world, { uid }) {
      // Old tokens then no longer lead to the account through `accountOfToken`.
      accounts(world).find((account) => account.uid === Number(uid))!.tokens = []
    },

    /** An unknown or deleted uid gets an empty user, which the app reads as logged out. */
    'log-in'(world, { uid }) {
      // A missing `uid` becomes NaN, which equals no uid, and so gets the empty answer too.
      const account = accounts(world).find((known) => known.uid === Number(uid))
      return account && !account.isDeleted ? logIn(world, account) : {}
    },
  },
}
