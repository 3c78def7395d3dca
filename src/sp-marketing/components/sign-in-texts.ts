import { SIGN_IN_COUNT } from '@/service/sign-in'

export const signInTypeName = (type?: number) =>
  type === SIGN_IN_COUNT.CONSECUTIVE ? '连续' : '累计'

/** What a prize for a number of days asks for. */
export const daysCondition = (type?: number, days?: number | null) =>
  `${signInTypeName(type)}签到${days ? `${days}天` : ''}可获得`

export const withQuantity = (name = '', quantity = 1) =>
  quantity > 1 ? `${name} * ${quantity}` : name
