/*
 * Finds users, from the accounts and the friends together, by search text or by a list of ids.
 */
import type { GiftReceiver, searchUser } from '@/service/give-gifts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { friends, personOf } from '../account/neighbours.ts'

const people = (world: World): GiftReceiver[] =>
  [...accounts(world), ...friends].map(({ uid }) => ({
    uid,
    ...personOf(world, uid),
    userIdStr: String(uid),
  }))

export const isKnownUser = (world: World, uid: number) =>
  people(world).some((person) => person.uid === uid)

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/give/gifts/search/user/list'({
    world,
    fields: { searchKey, uids = [] },
  }: Call<{ searchKey?: string; uids?: string[] }>): Answer<typeof searchUser> {
    // A blank key counts as none, and the ids decide instead; without either the list is empty.
    // With a key, 602 finds 6021 by the start of its id, while a name may match anywhere.
    const key = searchKey?.trim()
    return people(world).filter(({ userIdStr, userName }) =>
      key ? userIdStr.startsWith(key) || userName.includes(key) : uids.includes(userIdStr),
    )
  },
}
