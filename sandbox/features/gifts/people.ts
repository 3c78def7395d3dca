import type { GiftReceiver, searchUser } from '@/service/give-gifts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'

/** Other users of the shop, who can be named and receive gifts but never log in. One has no photo. */
export const friends = '阿沫 周周 陈一禾 苏晚 许知夏 何田田 小鹿 南星 安安 江小白 叶子 木木'
  .split(' ')
  .map((userName, index) => ({
    uid: 7101 + index,
    userName,
    photo: index === 3 ? '' : `avatar-${9 - (index % 9)}.webp`,
  }))

const friendsWithPhotos = () =>
  friends.map(({ photo, ...friend }) => ({ ...friend, userPhoto: photo && picture(photo) }))

const people = (world: World): GiftReceiver[] =>
  [...accounts(world), ...friendsWithPhotos()].map(({ uid, userName, userPhoto }) => ({
    uid,
    userName,
    userPhoto,
    userIdStr: String(uid),
  }))

export const isKnownUser = (world: World, uid: number) =>
  people(world).some((person) => person.uid === uid)

export function personOf(world: World, uid: number) {
  const { userName, userPhoto } = people(world).find((person) => person.uid === uid)!
  return { userName, userPhoto }
}

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/give/gifts/search/user/list'({
    world,
    fields: { searchKey, uids = [] },
  }: Call<{ searchKey?: string; uids?: string[] }>): Answer<typeof searchUser> {
    const key = searchKey?.trim()
    return people(world).filter(({ userIdStr, userName }) =>
      key ? userIdStr.startsWith(key) || userName.includes(key) : uids.includes(userIdStr),
    )
  },
}
