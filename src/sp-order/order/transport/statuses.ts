import type { TransportStateNames } from '@/service/aftersale'

export const AWAITS_PICKUP = '211'

/** Out for delivery, for the first time or again. */
export const WITH_COURIER = ['202', '419']

/** The names to use where the back end has none. */
const ACTION_MAP: TransportStateNames = {
  0: '暂无轨迹',
  1: '已揽收',
  2: '在途中',
  3: '已签收',
  4: '问题件',
  10: '待揽收',
  20: '发货超过3天无物流信息',
  21: '在途超过4天物流无变化',
  22: '发货超过7天未签收',
  23: '快递派件3天未签收',
  201: '到达派件城市',
  202: '派件中',
  204: '到达转运中心',
  205: '到达派件网点',
  206: '寄件网点发件',
  211: '待取件',
  301: '正常签收',
  302: '派件异常后最终签收',
  304: '代收签收',
  311: '快递柜或驿站签收',
  401: '发货无信息',
  402: '超时未签收',
  403: '超时未更新',
  404: '拒收（退件）',
  405: '派件异常',
  406: '退货签收',
  407: '退货未签收',
  412: '快递柜或驿站超时未取',
  413: '单号已拦截',
  414: '破损',
  415: '客户取消发货',
  416: '无法联系',
  417: '配送延迟',
  418: '快件取出',
  419: '重新派送',
  420: '收货地址不详细',
  421: '收件人电话错误',
  422: '错分件',
  423: '超区件',
  601: '待清关',
  602: '清关中',
  603: '已清关',
  604: '清关异常',
}

export const statusName = (action: string, dynamicMap: TransportStateNames) =>
  dynamicMap[action] || ACTION_MAP[action] || '未知'

type StatusGroup = 'onTheWay' | 'uncollected' | 'stalled' | 'signed'

const groups: Record<string, StatusGroup | undefined> = {
  ...Object.fromEntries(Object.keys(ACTION_MAP).map((action) => [action, 'onTheWay' as const])),
  ...Object.fromEntries([3, 301, 302, 304, 406, 418].map((action) => [action, 'signed' as const])),
  10: 'uncollected',
  403: 'stalled',
  0: undefined,
  401: undefined,
}

/** Decides a status's icon. Unknown statuses and those without any trace have none. */
export const statusGroup = (action: string) => groups[action]
