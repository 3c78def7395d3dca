/*
 * Sends SMS codes and redeems them, with one table as the shared state. Both paths judge by the
 * newest message for a mobile and purpose, so a later code replaces an earlier one even if that
 * was never used.
 */
import { randomInt } from 'node:crypto'
import { minute } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'

/** The purposes of a code, with their wording in the SMS. */
const purposes = {
  login: '登录',
  bindPhone: '绑定手机号',
  changePhone: '更换手机号',
  resetPassword: '重置登录密码',
  resetPayPassword: '重置支付密码',
  proveIdentity: '身份',
}

type Purpose = keyof typeof purposes

interface Message {
  mobile: string
  text: string
  sentAt: number
  code: string
  purpose: Purpose
  isUsed?: boolean
}

const maxKept = 100

/** Sent SMS, newest first. */
export const messages = table('messages', (): Message[] => [])

/**
 * `find` stops at the newest match because sending puts messages at the front.
 */
const lastCode = (world: World, mobile: string, purpose: Purpose) =>
  messages(world).find((message) => message.mobile === mobile && message.purpose === purpose)

export function sendSmsCode(world: World, mobile: string, purpose: Purpose) {
  if (!/^1[0-9]{10}$/.test(mobile)) throw new Refusal('请输入正确的手机号')
  const last = lastCode(world, mobile, purpose)
  if (last && ageOf(world, last) < minute) throw new Refusal('验证码发送过于频繁，请稍后再试')

  // The upper bound is exclusive: codes run from 100000 to 999999, so they have six digits without
  // padding.
  const code = String(randomInt(100_000, 1_000_000))
  const text = `【QOV】您的${purposes[purpose]}验证码是 ${code}，5分钟内有效，请勿告诉他人。`
  messages(world).unshift({ mobile, text, code, purpose, sentAt: now(world) })
  messages(world).splice(maxKept)
}

export function redeemSmsCode(world: World, mobile: string, purpose: Purpose, code: string) {
  const last = lastCode(world, mobile, purpose)
  if (!last || last.isUsed || last.code !== code) throw new Refusal('验证码错误')
  if (ageOf(world, last) > 5 * minute) throw new Refusal('验证码已过期')
  // A used message stays in the table, where it still counts for the one-minute resend limit.
  last.isUsed = true
}

/** The absolute value, because a message may be dated in the future after a clock reset. */
const ageOf = (world: World, { sentAt }: Message) => Math.abs(now(world) - sentAt)
