import type { bindCode, checkBindCode, checkCode } from '@/service/user/user'
import { table } from '../../world.ts'
import { ownerOfCode } from './accounts.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'

/** Who has changed a code already: it can be done once. */
const changers = table('discountCodeChangers', (): number[] => [])

function demandOwner({ world, account }: Call<unknown>, code: string) {
  const owner = ownerOfCode(world, code)
  if (!owner || owner === account) throw new Refusal('优惠码不可用')
}

const canModify = ({ world, account }: Call<unknown>) => !changers(world).includes(account.uid)

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/user/discount_code'(
    call: Call<{ discountCode: string }>,
  ): Answer<typeof checkCode> {
    demandOwner(call, call.fields.discountCode)
  },

  'POST /pym-user/api/auth/user/discount_code/can_modify': (
    call: Call,
  ): Answer<typeof checkBindCode> => canModify(call),

  'POST /pym-user/api/auth/user/promotion_code/modify'(
    call: Call<{ promotionCode: string }>,
  ): Answer<typeof bindCode> {
    const { world, account, fields } = call
    demandOwner(call, fields.promotionCode)
    if (!canModify(call)) throw new Refusal('优惠码仅支持修改一次')
    if (account.discountCode) changers(world).push(account.uid)
    account.discountCode = fields.promotionCode
  },
}
