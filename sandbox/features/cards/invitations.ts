/*
 * Lets a user look up a gift card by its code and claim it, for two kinds of card told apart by
 * grade. The detail endpoints only read, while both receive endpoints go through `claim`, which
 * marks the card as taken and raises the account's grade. A card that has been claimed is still
 * found afterwards, so its detail can report that it was received.
 */
import type { getInviteBycode, receiveInvite } from '@/service/user/invite'
import type { details, receive } from '@/service/user/user'
import { day, hour } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { now, table } from '../../world.ts'
import { accounts, GRADE } from '../account/accounts.ts'
import type { Account } from '../account/accounts.ts'

type CodeCall = Call<{ inviteCode: string }>

interface Invitation {
  code: string
  /** The grade that the card gives. */
  grade: Account['grade']
  /** Of an SVIP card: 1 an invitation card, 2 a transfer card. */
  type?: number
  senderUid: number
  deadline: number
  receiverUid?: number
}

const STATUS = { OPEN: 1, RECEIVED: 3 }

const invitations = table('cardInvitations', (world): Invitation[] => {
  const deadline = now(world) + 2 * day + 3 * hour
  const svip = { grade: GRADE.SVIP, senderUid: 6023, deadline }
  return [
    { ...svip, code: 'SV7K2M', type: 1 },
    { ...svip, code: 'SV9T4Q', type: 2 },
    { ...svip, code: 'SV3R8D', type: 1, receiverUid: 6022 },
    { ...svip, code: 'SV1X5E', type: 1, deadline: now(world) - day },
    { code: 'KD6N3P', grade: GRADE.SHOPKEEPER, senderUid: 6023, deadline: deadline + 30 * day },
  ]
})

/**
 * An unknown code, a code of the other grade and a card at or past its deadline all give
 * undefined, so callers cannot tell them apart.
 */
const findValid = ({ world, fields, now }: CodeCall, grade: Account['grade']) =>
  invitations(world).find(
    (card) => card.code === fields.inviteCode && card.grade === grade && card.deadline > now,
  )

/**
 * All checks come before the two writes, so a refused claim changes neither the card nor the
 * account.
 */
function claim(call: CodeCall, grade: Account['grade']) {
  const { account } = call
  const card = findValid(call, grade)
  if (!card) throw new Refusal('邀请已过期')
  if (card.receiverUid) throw new Refusal('该卡已被领取')
  // Grades are compared as numbers, so a claim can raise a grade but not lower it.
  if (account.grade >= grade) throw new Refusal('您已拥有该卡的全部权益，无需领取')
  card.receiverUid = account.uid
  account.grade = grade
}

export const endpoints: Endpoints = {
  'POST /pym-user/api/transform/user/svip_card/invite_code/detail'(
    call: CodeCall,
  ): Answer<typeof details> {
    const card = findValid(call, GRADE.SVIP)
    if (!card) return null
    // An expired card never gets this far, even if it was received: the detail is null then.
    const status = card.receiverUid ? STATUS.RECEIVED : STATUS.OPEN
    return { type: card.type, status, effectiveTime: card.deadline }
  },

  'POST /pym-user/api/auth/user/svip_card/invite_code/receive'(
    call: CodeCall,
  ): Answer<typeof receive> {
    claim(call, GRADE.SVIP)
    return true
  },

  'POST /pym-user/api/user/invite/bycode'(call: CodeCall): Answer<typeof getInviteBycode> {
    const card = findValid(call, GRADE.SHOPKEEPER)
    if (!card) throw new Refusal('邀请已过期')
    const { userName, userPhoto } = accounts(call.world).find(({ uid }) => uid === card.senderUid)!
    return { userName, userPhoto, backgroundImage: picture('sized/w1044h1044/open-shop.webp') }
  },

  'POST /pym-user/api/auth/user/invite/receive'(call: CodeCall): Answer<typeof receiveInvite> {
    claim(call, GRADE.SHOPKEEPER)
  },
}
