/*
 * Lets an account look up a discount code, ask whether it may still change its own, and bind one.
 * requireOwner turns a code into the shopkeeper account behind it, and canModify reads the list of
 * uids that have used up their change. Binding passes both checks before it writes anything, then
 * announces the new member through memberGained.
 */
import type { bindCode, checkBindCode, checkCode } from '@/service/user/user'
import { worldEvent } from '../../events.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import { ownerOfCode } from './accounts.ts'

/** The uids that have changed their code, which is allowed only once. */
const changedBy = table('discountCodeChangers', (): number[] => [])

/** A user has taken a shopkeeper's code, and so became that shopkeeper's direct member. */
export const memberGained = worldEvent<[shopkeeperUid: number]>()

function requireOwner({ world, account }: Call<unknown>, code: string) {
  const owner = ownerOfCode(world, code)
  // The caller's own code is refused like an unknown one, so that nobody becomes their own member.
  if (!owner || owner.isDeleted || owner === account) throw new Refusal('优惠码不可用')
  return owner
}

const canModify = ({ world, account }: Call<unknown>) => !changedBy(world).includes(account.uid)

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/user/discount_code'(
    call: Call<{ discountCode: string }>,
  ): Answer<typeof checkCode> {
    requireOwner(call, call.fields.discountCode)
  },

  'POST /pym-user/api/auth/user/discount_code/can_modify': (
    call: Call,
  ): Answer<typeof checkBindCode> => canModify(call),

  'POST /pym-user/api/auth/user/promotion_code/modify'(
    call: Call<{ promotionCode: string }>,
  ): Answer<typeof bindCode> {
    const { world, account, fields } = call
    const owner = requireOwner(call, fields.promotionCode)
    if (!canModify(call)) throw new Refusal('优惠码仅支持修改一次')
    // A first binding doesn't use up the change; replacing an existing code does. This must run
    // before the next line overwrites discountCode.
    if (account.discountCode) changedBy(world).push(account.uid)
    account.discountCode = fields.promotionCode
    memberGained.emit(world, owner.uid)
  },
}
