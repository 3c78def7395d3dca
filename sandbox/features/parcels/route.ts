import type { Consignee } from '../orders/order.ts'

export const courier = { courier: '周师傅', courierPhone: '10000008816' }

/** The events of every parcel, in order. Neighbours with the same status make one stage. */
export const route: { action: string; describe(to: Consignee): string }[] = [
  { action: '10', describe: () => '商品已打包出库，等待快递揽收' },
  { action: '1', describe: () => '快递员已收取快件' },
  { action: '2', describe: (to) => `快件已离开广州转运中心，发往${to.cityName}` },
  { action: '2', describe: (to) => `快件已到达${to.cityName}转运中心` },
  { action: '205', describe: (to) => `快件已到达${to.regionName}网点，电话0571-00008800` },
  { action: '202', describe: () => `快递员${courier.courier}正在为您派件` },
  { action: '211', describe: () => '快件已送达代收点，请凭取件码领取，如有疑问请联系10000008820' },
  { action: '3', describe: () => '快件已签收，感谢您的耐心等待' },
]

/** How many events a parcel has when it has just reached this status. */
export const eventsUntil = (action: string) => route.findIndex((step) => step.action === action) + 1
