/*
 * Issues picture captchas and checks the answers. Generating stores one code per account in the
 * world and sends only its picture; checking compares against that stored code and deletes it on
 * success, so a newer picture replaces the older code.
 */
import { randomInt } from 'node:crypto'
import type { getCode, validateCode } from '@/service/product'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import { digitsPicture } from './digits-picture.ts'

/** The code of each user's newest captcha, by uid. */
export const captchas = table('captchas', (): Record<number, string> => ({}))

/** Refuses a wrong code; the right one works once. */
export function useUpCaptcha({ world, account, fields }: Call<{ code: string }>) {
  const expected = captchas(world)[account.uid]
  if (!expected) throw new Refusal('验证码已失效，请点击图片刷新')
  if (fields.code !== expected) throw new Refusal('验证码错误')
  delete captchas(world)[account.uid]
}

export const endpoints: Endpoints = {
  'POST /pym-common/api/auth/verification/generate'(call: Call): Answer<typeof getCode> {
    // The upper bound is exclusive, so the code runs from 1000 to 9999 and has four digits with no
    // leading zero.
    const code = String(randomInt(1000, 10000))
    captchas(call.world)[call.account.uid] = code
    return digitsPicture(code).toString('base64')
  },

  'POST /pym-common/api/auth/verification/validate'(
    call: Call<{ code: string }>,
  ): Answer<typeof validateCode> {
    useUpCaptcha(call)
  },
}
