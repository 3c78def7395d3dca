/*
 * Accepts a text unless one of the listed words occurs anywhere in it.
 */
import type { Call, Endpoints } from './call.ts'

const forbidden = /敏感|加微信|返现|最低价|发票代开/

export const textReview: Endpoints = {
  'POST /pym-moments/api/auth/text/review': ({ fields }: Call<{ text: string }>): boolean =>
    !forbidden.test(fields.text),
}
