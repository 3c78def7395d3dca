import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { wornFrame } from '../account/frames.ts'

export const SHOP_UID = 5200

/** Writers whom nobody logs in as; their uids follow `SHOP_UID`. */
const writers = [
  'QOV 选品部',
  '阿沫的慢居时光',
  '橘子汽水',
  '南风知意',
  '一颗栗子',
  '鹿小野',
  '周末不赖床',
  '半糖去冰',
  '海盐与风',
  '麦麦在路上',
]

export function authorOf(world: World, uid: number) {
  const account = accounts(world).find((one) => one.uid === uid)
  if (account) return { name: account.userName, photo: account.userPhoto, ...wornFrame(world, uid) }
  const index = uid - SHOP_UID
  return { name: writers[index], photo: picture(index ? `avatar-${index + 5}.webp` : 'logo.png') }
}
