import { randomUUID } from 'node:crypto'
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import type { Purchase } from './purchase.ts'

/** What a confirmation was asked for. Its token is good for one order. */
export interface Confirmation {
  token: string
  uid: number
  addressId?: number
  purchase: Purchase
  isUsed?: boolean
}

/** Every choice on the page makes a new confirmation, so the oldest ones are forgotten. */
const KEPT = 200

const confirmations = table('confirmations', (): Confirmation[] => [])

export function issueToken(
  { world, account }: Call<unknown>,
  purchase: Purchase,
  addressId?: number,
) {
  const token = randomUUID()
  confirmations(world).unshift({ token, uid: account.uid, addressId, purchase })
  confirmations(world).splice(KEPT)
  return token
}

export function requireConfirmation(
  call: Call<unknown>,
  token: string | undefined,
  addressId: number,
) {
  const found = confirmations(call.world).find(
    (one) => one.token === token && one.uid === call.account.uid,
  )
  if (found?.isUsed) throw new Refusal('订单已提交，请在订单列表查看')
  if (found?.addressId !== addressId) throw new Refusal('订单信息已失效，请返回重新下单')
  return found
}
