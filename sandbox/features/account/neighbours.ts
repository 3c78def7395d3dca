import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { accounts } from './accounts.ts'

interface Neighbour {
  uid: number
  userName: string
}

const numbered = (firstUid: number, names: string): Neighbour[] =>
  names.split(' ').map((userName, index) => ({ uid: firstUid + index, userName }))

/** They can be found by name and sent gifts. */
export const friends = numbered(
  7101,
  '阿沫 周周 陈一禾 苏晚 许知夏 何田田 小鹿 南星 安安 江小白 叶子 木木',
)

/** They fill the live rooms. */
export const viewers = numbered(7001, '橘子汽水 晚风 一颗柚子 阿梨 半糖去冰 山茶 麦麦妈 小鱼干')

/** They post in the community. */
const writers = numbered(
  5201,
  '阿沫的慢居时光 青柠苏打 南风知意 一颗栗子 鹿小野 周末不赖床 爱喝乌龙茶的小鹿 海盐与风 麦麦在路上',
)

/** All the sample users whom nobody logs in as. Each has one name and one photo everywhere. */
const neighbours = [...friends, ...viewers, ...writers]

/** The first five pictures are the accounts'. */
const PHOTOS = { first: 6, count: 11 }
const INDEX_WITHOUT_PHOTO = 3

/** The n-th sample user, to fill a list. The names repeat after the last one. */
export function neighbour(index: number) {
  const at = index % neighbours.length
  const photo = `avatar-${PHOTOS.first + (at % PHOTOS.count)}.webp`
  const { userName } = neighbours[at]!
  return { userName, userPhoto: at === INDEX_WITHOUT_PHOTO ? '' : picture(photo) }
}

/** The name and photo of an account or of a sample user. */
export function personOf(world: World, uid: number) {
  const { userName, userPhoto } =
    accounts(world).find((account) => account.uid === uid) ?? neighbourOf(uid)
  return { userName, userPhoto }
}

export function neighbourOf(uid: number) {
  const index = neighbours.findIndex((one) => one.uid === uid)
  return index < 0 ? { userName: '好友', userPhoto: '' } : neighbour(index)
}
