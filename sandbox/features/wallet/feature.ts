import type { Feature, PageLink } from '../../panel/feature.ts'
import type { World } from '../../world.ts'
import type { BillKind } from './bill.ts'
import { bills } from './book.ts'
import { withdrawals } from './payouts.ts'
import { payoutSection, walletSection } from './wallet-section.ts'
import { describeWithdrawal } from './withdrawals.ts'

const as = 6022

const queryOf = (fields: object) =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&')

function billLink(world: World, label: string, kind: BillKind): PageLink {
  const bill = bills(world).find((one) => one.uid === as && one.kind === kind)
  return { label, query: `id=${bill?.id}`, as }
}

/** The sample withdrawals begin with one in review, one that has arrived and one that failed. */
const recordLinks = (world: World): PageLink[] =>
  withdrawals(world)
    .slice(0, 3)
    .map((one) => ({ label: one.reqNo, query: queryOf(describeWithdrawal(one)), as }))

export const feature: Feature = {
  title: '钱包',
  sections: { wallets: walletSection, payouts: payoutSection },
  pages: (world) => [
    {
      title: '我的钱包',
      route: '/sp-user/wallet/index',
      links: [
        { label: '账单', as },
        { label: '补偿金，有申请中的提现', query: 'currentTab=1', as },
        { label: '没有账单', as: 6024 },
      ],
    },
    {
      title: '账单列表',
      route: '/sp-user/wallet/list',
      links: [
        { label: '余额', query: queryOf({ title: '余额明细', type: 0 }), as },
        { label: '补偿金', query: queryOf({ title: '售后补偿金明细', type: 1 }), as },
      ],
    },
    {
      title: '账单详情',
      route: '/sp-user/wallet/detail',
      links: [
        billLink(world, '消费', 'payment'),
        billLink(world, '退款', 'refund'),
        billLink(world, '提现', 'withdrawal'),
      ],
    },
    {
      title: '提现',
      route: '/sp-user/wallet/withdrawal',
      links: [
        { label: '有支付密码', as, note: '微信零钱超过200元会被拒绝' },
        { label: '没有支付密码', as: 6021 },
      ],
    },
    {
      title: '提现已提交',
      route: '/sp-user/wallet/withdrawalDetail',
      links: [{ label: '支付宝', query: 'channelId=alipay&tradeAmt=30&accountNo=10000006022', as }],
    },
    {
      title: '提现明细',
      route: '/sp-user/wallet/record',
      links: [
        { label: '两页记录', as },
        { label: '没有记录', as: 6021 },
      ],
    },
    { title: '提现记录', route: '/sp-user/wallet/recordDetail', links: recordLinks(world) },
  ],
}
