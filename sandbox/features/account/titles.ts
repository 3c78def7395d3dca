/*
 * Keeps which titles each user owns and wears, and turns those ids into title records with
 * pictures. idsOf finds a user's entry in the table, and titlesWith looks the ids up in the fixed
 * list. The update endpoint lets users wear only titles they own.
 */
import type { getTitleList, requestTitleUpdate, UserTitle } from '@/service/user/user'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'

interface TitleIds {
  owned: number[]
  worn: number[]
}

const titles = (): UserTitle[] => [
  { titleId: 1, titleImg: picture('sized/w340h102/title-old-friend.webp') },
  { titleId: 2, titleImg: picture('sized/w340h102/title-reviewer.webp') },
  { titleId: 3, titleImg: picture('sized/w388h102/title-stylist.webp') },
  { titleId: 4, titleImg: picture('sized/w388h102/title-skin-care.webp') },
]

const userTitles = table('userTitles', (): Record<number, TitleIds> => ({
  6020: { owned: [1], worn: [] },
  6022: { owned: [1, 2, 3], worn: [2, 3] },
  6023: { owned: [1, 2, 3, 4], worn: [1, 2, 3, 4] },
}))

/**
 * A uid without an entry, such as 6024, gets an empty one that is stored, so a later push to owned
 * isn't lost.
 */
const idsOf = (world: World, uid: number) => (userTitles(world)[uid] ??= { owned: [], worn: [] })

export function grantTitle(world: World, uid: number, titleId: number) {
  const { owned } = idsOf(world, uid)
  if (!owned.includes(titleId)) owned.push(titleId)
}

/**
 * Filtering the fixed list gives its order, not that of ids: [3, 2] yields titles 2 and 3. Unknown
 * ids yield nothing, and duplicates a single record.
 */
const titlesWith = (ids: number[]) => titles().filter(({ titleId }) => ids.includes(titleId))

export const wornTitles = (world: World, uid: number) => titlesWith(idsOf(world, uid).worn)

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/user/titleList': ({
    world,
    account,
  }: Call): Answer<typeof getTitleList> => titlesWith(idsOf(world, account.uid).owned),

  'POST /pym-user/api/auth/user/updateUserTitle'({
    world,
    account,
    fields,
  }: Call<{ titleIdList: number[] }>): Answer<typeof requestTitleUpdate> {
    const ids = idsOf(world, account.uid)
    if (fields.titleIdList.some((id) => !ids.owned.includes(id)))
      throw new Refusal('尚未获得该头衔')
    // The new list replaces the old one whole, so an empty list, which passes the check above,
    // takes all titles off.
    ids.worn = fields.titleIdList
  },
}
