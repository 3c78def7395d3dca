/*
 * Keeps each user's identity cards in a world table and answers the calls that list, add, remove
 * and choose them. Every call starts from the caller's own array, and changes are made in place on
 * that array, so the next call sees them. Calls for a single card go through one lookup that
 * refuses ids the user doesn't own.
 */
import type {
  details,
  getDefault,
  getList,
  IdCard,
  removeIdcard,
  setCreate,
  setDefault,
} from '@/service/address'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'

type IdCall = Call<{ id: string }>

/** By uid. The sample numbers start with an area code that doesn't exist. */
const cards = table('idCards', (): Record<number, IdCard[]> => ({
  6022: [
    { id: 1, realName: '林建平', idcard: '990101196503120018', isDefault: 0 },
    { id: 2, realName: '林木', idcard: '990101199208150035', isDefault: 1 },
  ],
  6023: [{ id: 3, realName: '苏岚', idcard: '990101198811020026', isDefault: 1 }],
}))

/**
 * Incremented before use, so the first added card gets 101, clear of the sample ids 1 to 3.
 */
const lastId = table('lastIdCardId', () => ({ value: 100 }))

/**
 * The assignment stores the new empty array in the table; with a plain fallback, a card pushed for
 * a new user would be lost.
 */
export const idCardsOf = (world: World, uid: number) => (cards(world)[uid] ??= [])

/**
 * Searches only the caller's cards, so another user's id is refused just like an unknown one.
 */
function ownCard({ world, account, fields }: IdCall) {
  const card = idCardsOf(world, account.uid).find(({ id }) => id === Number(fields.id))
  if (!card) throw new Refusal('身份信息不存在或已删除')
  return card
}

function makeDefault(own: IdCard[], chosen: IdCard) {
  // Compares by identity, so the chosen card must be the object in the array, not a copy. Every
  // other card drops to 0, which leaves one default.
  for (const card of own) card.isDefault = Number(card === chosen)
}

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/user/idcard/list': ({ world, account }: Call): Answer<typeof getList> =>
    idCardsOf(world, account.uid),

  'POST /pym-user/api/auth/user/idcard/default': ({
    world,
    account,
  }: Call): Answer<typeof getDefault> =>
    idCardsOf(world, account.uid).find(({ isDefault }) => isDefault) ?? null,

  'POST /pym-user/api/auth/user/idcard/detail': (call: IdCall): Answer<typeof details> =>
    ownCard(call),

  'POST /pym-user/api/auth/user/idcard/create'({
    world,
    account,
    fields,
  }: Call): Answer<typeof setCreate> {
    const own = idCardsOf(world, account.uid)
    const { realName } = fields
    // A lowercase x as the check character is accepted, and because it is stored in uppercase, the
    // duplicate check below can't be fooled by case.
    const idcard = fields.idcard?.toUpperCase() ?? ''
    // Checks only the shape, 17 digits and then a digit or X; the check digit isn't calculated.
    if (!realName || !/^\d{17}[\dX]$/.test(idcard))
      throw new Refusal('姓名或身份证号有误，请核对后重新输入')
    if (own.some((card) => card.idcard === idcard)) throw new Refusal('该身份证已添加')
    const card = { id: ++lastId(world).value, realName, idcard, isDefault: 0 }
    own.push(card)
    // The card must already be in the array, since the loop sets the flag only on its members.
    if (Number(fields.isDefault)) makeDefault(own, card)
  },

  'POST /pym-user/api/auth/user/idcard/set_default': (call: IdCall): Answer<typeof setDefault> =>
    makeDefault(idCardsOf(call.world, call.account.uid), ownCard(call)),

  'POST /pym-user/api/auth/user/idcard/remove'(call: IdCall): Answer<typeof removeIdcard> {
    const own = idCardsOf(call.world, call.account.uid)
    // For an unknown id the lookup throws before the splice, so the index is never -1, which would
    // remove the last card.
    own.splice(own.indexOf(ownCard(call)), 1)
  },
}
