/*
 * Holds the share templates of all users in one table, together with the states they can have.
 * Readers tell the templates apart by `uid`. The table starts with one unused and one rejected
 * template of the same user.
 */
import type { ShareSetting } from '@/service/user/user'
import { picture } from '../../pictures.ts'
import { table } from '../../world.ts'

export const STATE = { UNUSED: 0, IN_USE: 1, REJECTED: 2 } as const

/**
 * A stored template needs an id and an owner, which the shop's own template does without.
 */
export interface Template extends ShareSetting {
  id: number
  uid: number
}

export const isInUse = ({ state }: Template) => state === STATE.IN_USE

export const templates = table('shareTemplates', (): Template[] => [
  {
    id: 1,
    uid: 6022,
    shareTitle: '林木的好物清单',
    shareContent: '都是自己回购过的，放心挑',
    shareImage: picture('scenes/gift-table.webp'),
    state: STATE.UNUSED,
  },
  {
    id: 2,
    uid: 6022,
    shareTitle: '全网最低价，错过等一年',
    shareContent: '护肤彩妆都在这里',
    shareImage: picture('scenes/dressing-table.webp'),
    state: STATE.REJECTED,
    reason: '标题含有“最低价”等绝对化用语',
  },
])
