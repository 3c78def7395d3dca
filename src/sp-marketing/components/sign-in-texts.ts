import { SIGN_IN_COUNT } from '@/service/sign-in'

export const signInTypeName = (type?: number) =>
  type === SIGN_IN_COUNT.CONSECUTIVE ? '连续' : '累计'

export const withQuantity = (name = '', quantity = 1) =>
  quantity > 1 ? `${name} * ${quantity}` : name
