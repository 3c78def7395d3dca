/*
 * Builds the addresses of the sign-in page and its rule page, both for one promotion.
 */
import { $formatQuery } from '@/framework/utils/common'

export interface SignInQuery {
  /** The promotion. */
  id?: number | string
}

export const signInUrl = (id: SignInQuery['id']) =>
  `/sp-marketing/sign-in/index${$formatQuery({ id })}`

export const signInRuleUrl = (id: SignInQuery['id']) =>
  `/sp-marketing/sign-in/rule${$formatQuery({ id })}`
