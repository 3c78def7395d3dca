/*
 * Approves a text with true, unless one of five fixed phrases occurs anywhere in it.
 */
import type { reviewText } from '@/service/give-gifts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'

const forbidden = /敏感|加微信|返现|最低价|发票代开/

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/text/review': ({
    fields,
  }: Call<{ text: string }>): Answer<typeof reviewText> => !forbidden.test(fields.text),
}
