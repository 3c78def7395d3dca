/*
 * Lets the panel's user approve or reject applications for deletion. Each pending one is shown
 * with two forms, whose button sends its id to the matching call below. Both calls change the
 * shared application, which the user's alerts then read.
 */
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import type { World } from '../../world.ts'
import { accounts, deleteAccount } from '../account/accounts.ts'
import { walletOf } from '../wallet/book.ts'
import { applications, isUnderReview, STATUS } from './applications.ts'

/**
 * The account must still exist, or reading its name in the list fails.
 */
const accountOf = (world: World, uid: number) => accounts(world).find((known) => known.uid === uid)!

/**
 * Finds pending applications only, so sending a form twice has no further effect.
 */
const findOpen = (world: World, id?: string) =>
  applications(world).find((one) => one.id === Number(id) && isUnderReview(one))

export const reviewSection: Section = {
  title: '注销审核',

  show: (world) =>
    showList(
      applications(world)
        .filter(isUnderReview)
        .map(
          ({ id, uid, reason }) =>
            html`<li>
              <small>${accountOf(world, uid).userName} · ${reason}</small>
              <form action="/sandbox/approve-deletion">
                <button name="id" value="${id}">同意注销</button>
              </form>
              <form action="/sandbox/reject-deletion">
                <button name="id" value="${id}">驳回申请</button>
              </form>
            </li>`,
        ),
      '用户在“账号设置”里提交的注销申请会出现在这里。',
    ),

  calls: {
    'approve-deletion'(world, { id }) {
      const application = findOpen(world, id)
      if (!application) return
      application.status = STATUS.APPROVED
      deleteAccount(accountOf(world, application.uid))
      // Changes the wallet object in place, so that no money remains after the deletion.
      Object.assign(walletOf(world, application.uid), { balance: 0, compensation: 0 })
    },

    'reject-deletion'(world, { id }) {
      const application = findOpen(world, id)
      if (!application) return
      application.status = STATUS.REJECTED
      // The user gets this text with the alert about the rejection.
      application.remark = '账号近期有异常登录，为保障安全暂不能注销，请7天后重新申请。'
    },
  },
}
