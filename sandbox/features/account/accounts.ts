/*
 * Keeps the user accounts of a sandbox world and handles registration, login, deletion and the
 * profile sent to the app. The samples fill the table, and the functions then find or change those
 * records in place. A login adds a token to its account, by which `accountOfToken` finds it again,
 * and `loggedIn` informs the listeners.
 */
import { randomUUID } from 'node:crypto'
import type { LoginAnswer } from '@/service/login'
import type { UserInfo } from '@/service/user/app'
import type { UserPoints } from '@/service/user/user'
import { day } from '../../durations.ts'
import { worldEvent } from '../../events.ts'
import { picture } from '../../pictures.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { wornFrame } from './frames.ts'
import { wornTitles } from './titles.ts'

/**
 * `as const` keeps the literal numbers, from which the type of `Account.grade` is derived.
 */
export const GRADE = { MEMBER: 10, SVIP: 20, SHOPKEEPER: 40 } as const

export interface Account {
  uid: number
  userName: string
  userPhoto: string
  /**
   * Empty while no phone is bound, as for account 6024.
   */
  userPhone: string
  grade: (typeof GRADE)[keyof typeof GRADE]
  integral: number
  points: UserPoints
  registeredAt: number
  password?: string
  payPassword?: string
  /** The messenger user linked to this account. */
  openId?: string
  /**
   * Names a shopkeeper, whom `ownerOfCode` finds.
   */
  discountCode?: string
  /**
   * A deleted account stays in the list, so a caller that must not serve it has to check this.
   */
  isDeleted?: boolean
  /**
   * One for each login, so an account can be logged in several times at once.
   */
  tokens: string[]
}

export const accounts = table('accounts', (world): Account[] => {
  // Ages count back from the world's own clock, not from that of the machine.
  const daysAgo = (days: number) => now(world) - days * day
  const samples: Omit<Account, 'tokens'>[] = [
    {
      uid: 6021,
      userName: '小满',
      userPhoto: picture('avatar-1.webp'),
      userPhone: '10000006021',
      grade: GRADE.MEMBER,
      integral: 128,
      points: { bonusPoints: 320, transitBonusPoints: 15 },
      registeredAt: daysAgo(36),
      openId: 'messenger-xiaoman',
    },
    {
      uid: 6022,
      userName: '林木',
      userPhoto: picture('avatar-2.webp'),
      userPhone: '10000006022',
      grade: GRADE.SVIP,
      integral: 2460,
      points: { bonusPoints: 5200, transitBonusPoints: 0 },
      registeredAt: daysAgo(412),
      payPassword: '602200',
      discountCode: '6023',
    },
    {
      uid: 6023,
      userName: '阿岚',
      userPhoto: picture('avatar-3.webp'),
      userPhone: '10000006023',
      grade: GRADE.SHOPKEEPER,
      integral: 9800,
      points: { bonusPoints: 12800, transitBonusPoints: 240 },
      registeredAt: daysAgo(1130),
      payPassword: '602300',
    },
    {
      uid: 6024,
      userName: '青禾',
      userPhoto: picture('avatar-4.webp'),
      userPhone: '',
      grade: GRADE.MEMBER,
      integral: 0,
      points: { bonusPoints: 0, transitBonusPoints: 0 },
      registeredAt: daysAgo(2),
      openId: 'messenger-qinghe',
    },
    {
      uid: 6020,
      userName: '苏晴',
      userPhoto: picture('avatar-5.webp'),
      userPhone: '10000006020',
      grade: GRADE.MEMBER,
      integral: 360,
      points: { bonusPoints: 0, transitBonusPoints: 0 },
      registeredAt: daysAgo(208),
      payPassword: '602000',
      discountCode: '5102',
    },
  ]
  // Each account needs its own `tokens` array, because `logIn` pushes into it.
  return samples.map((sample) => ({ ...sample, password: 'qov123456', tokens: [] }))
})

/**
 * The first condition keeps a search for an empty number from finding an account without a phone,
 * or a deleted one.
 */
export const accountOfPhone = (world: World, phone: string) =>
  accounts(world).find(({ userPhone }) => userPhone && userPhone === phone)

/** Shopkeepers whom nobody logs in as. */
const otherShopkeepers = [
  { uid: 5101, userName: '拾光小铺' },
  { uid: 5102, userName: '南风杂货', isDeleted: true },
]

const CODE_STATUS = { VALID: 10, CANCELLED: 30 }

/** A discount code is the uid of a shopkeeper. */
export const ownerOfCode = (world: World, code?: string) =>
  [...accounts(world).filter(({ grade }) => grade === GRADE.SHOPKEEPER), ...otherShopkeepers].find(
    ({ uid }) => String(uid) === code,
  )

export const accountOfToken = (world: World, token: string) =>
  accounts(world).find(({ tokens }) => tokens.includes(token))

/**
 * Adds an account to the world. `known` is spread last, so its values replace the defaults.
 */
export function register(world: World, known: Partial<Account>): Account {
  // One above the highest uid: 6025 after the samples. As deleted accounts stay in the list, their
  // uids aren't given out again.
  const uid = Math.max(...accounts(world).map((account) => account.uid)) + 1
  const account: Account = {
    uid,
    userName: `用户${uid}`,
    userPhoto: picture('avatar-4.webp'),
    userPhone: '',
    grade: GRADE.MEMBER,
    integral: 0,
    points: { bonusPoints: 0, transitBonusPoints: 0 },
    registeredAt: now(world),
    tokens: [],
    ...known,
  }
  accounts(world).push(account)
  return account
}

/** The record stays, without anything personal, because orders and coupons refer to it. */
export function deleteAccount(account: Account) {
  // The record is changed in place, so whoever holds it sees the deletion. Clearing `tokens` ends
  // its logins.
  Object.assign(account, { isDeleted: true, userName: '已注销用户', userPhone: '', tokens: [] })
  delete account.password
  delete account.payPassword
  delete account.openId
}

export const loggedIn = worldEvent<[uid: number]>()

/**
 * The token is stored before the event, so listeners find the account logged in. The profile is
 * read after it and includes what they changed.
 */
export function logIn(world: World, account: Account): LoginAnswer {
  const token = randomUUID()
  account.tokens.push(token)
  loggedIn.emit(world, account.uid)
  return { token, ...profile(world, account) }
}

export function profile(world: World, account: Account): UserInfo {
  const { uid, userName, userPhoto, userPhone, grade, integral, discountCode } = account
  // Full days plus one: the day of registration is day 1, and an account 36 days old shows 37.
  const days = Math.floor((now(world) - account.registeredAt) / day) + 1
  // Account 6022 has code 6023 and gets the name 阿岚 with status 10. Code 5102 of account 6020
  // belongs to a deleted shopkeeper, so its status is 30. Without an owner, both the name and the
  // status are undefined.
  const owner = ownerOfCode(world, discountCode)
  return {
    uid,
    userName,
    userPhoto,
    userPhone,
    grade,
    integral,
    ...wornFrame(world, uid),
    titleList: wornTitles(world, uid),
    registerDayStr: `你与 QOV 相伴的第,${days},天`,
    discountCode,
    discountName: owner?.userName,
    discountCodeStatus: owner && (owner.isDeleted ? CODE_STATUS.CANCELLED : CODE_STATUS.VALID),
  }
}
