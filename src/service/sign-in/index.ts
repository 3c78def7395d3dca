import { service } from '@/framework'
import { serverClock } from '@/utils/server-time'
import { preparePageData, splitPrizes } from './prepare'
import type { SignInPageAnswer, SignInPrizeAnswer } from './types'

export * from './codes'
export { dayOf } from './prepare'
export type * from './types'

type PromotionId = number | string

export const requestSignInInfo = (signInPromotionId: PromotionId) =>
  service.get<SignInPageAnswer>({
    url: '/pym-moments/api/auth/sign_in_promotion/page_data',
    data: { signInPromotionId },
    fallback: {},
  })

export const getInfo = async (id: PromotionId) =>
  preparePageData(await requestSignInInfo(id), serverClock.time)

export const requestSignIn = (signInPromotionId: PromotionId) =>
  service.get<SignInPrizeAnswer[]>({
    url: '/pym-moments/api/auth/sign_in_promotion/sign_in',
    data: { signInPromotionId },
    fallback: [],
  })

export const signin = async (id: PromotionId) => splitPrizes(await requestSignIn(id))
