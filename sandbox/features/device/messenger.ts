/*
 * Stands in for the messenger app: its users, their logins and the cards shared to it. `authorize`
 * leaves a fresh code on a user, and `redeemAuthorization` finds the user by that code and removes
 * it, so a code works once. Authorizing again overwrites a code that was not redeemed.
 */
import { randomUUID } from 'node:crypto'
import type { ShareCard } from '@/kit/host'
import { Refusal } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'

export interface MessengerUser {
  openId: string
  name: string
  photo: string
  /** The one-time authorization code issued to the app. */
  code?: string
}

export interface SentCard extends ShareCard {
  sentAt: number
}

const maxKept = 30

export const messenger = table('messenger', () => ({
  isInstalled: true,
  users: [
    { openId: 'messenger-xiaoman', name: '小满', photo: picture('avatar-1.webp') },
    { openId: 'messenger-qinghe', name: '青禾', photo: picture('avatar-4.webp') },
    { openId: 'messenger-newcomer', name: '新朋友', photo: picture('avatar-2.webp') },
  ] as MessengerUser[],
}))

export function authorize(world: World, openId: string) {
  const user = messenger(world).users.find((known) => known.openId === openId)!
  user.code = randomUUID()
  return { code: user.code }
}

export function redeemAuthorization(world: World, code: string): MessengerUser {
  // The first test skips users without a code; otherwise a missing `code` would equal their
  // undefined one and log somebody in.
  const user = messenger(world).users.find((known) => known.code && known.code === code)
  if (!user) throw new Refusal('微信授权已失效，请重试')
  delete user.code
  return user
}

/** Shared cards, newest first. */
export const sentCards = table('sentCards', (): SentCard[] => [])

export function sendCard(world: World, card: ShareCard) {
  sentCards(world).unshift({ ...card, sentAt: now(world) })
  sentCards(world).splice(maxKept)
}
