/*
 * Generates the address book that each sample account starts with. Every listed account gets a
 * home entry made from its own name and phone, followed by shared friends and, for one account,
 * enough customers to fill further entries.
 */
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'

export interface Entry {
  addressId: number
  uid: number
  name: string
  cellphone: string
  regionId: number
  address: string
  isDefault: number
}

type Sample = [name: string, cellphone: string, regionId: number, address: string]

/**
 * By district id. The friends' entries include both districts, so every account that has them
 * shows both risk levels.
 */
export const riskAreas: Record<number, string> = { 320508: 'middle', 230102: 'high' }

const friends: Sample[] = [
  ['陈知夏', '10000004190', 510104, '栀子街 7 号 2 单元 501 室'],
  ['林建平', '10000007358', 320508, '青石巷 42 号'],
  ['马晓雯', '10000002876', 650102, '青年路 215 号 3 栋 602 室'],
  ['卓玛', '10000005531', 540102, '林廓北路 26 号'],
  ['赵一鸣', '10000008047', 230102, '经纬街 88 号 1 单元 301 室'],
]

/** Enough for a second page. */
const customers: Sample[] = [
  ['周雨桐', '10000003312', 310104, '桂林路 406 号 5 号楼 803 室'],
  ['许安然', '10000009265', 110105, '望京西园四区 412 楼 1506 室'],
  ['何嘉禾', '10000001748', 440305, '海德三道 19 号 B 座 2201 室'],
  ['孙晚晴', '10000006693', 420106, '中北路 66 号 2 栋 1102 室'],
  ['吴清和', '10000002054', 350203, '湖滨南路 93 号 704 室'],
  ['郑思远', '10000007721', 610113, '翠华路 58 号 6 栋 402 室'],
  ['唐果', '10000004486', 500103, '民生路 181 号 17 楼 3 号'],
]

/**
 * By uid. An account missing here starts with an empty book, without even a home entry.
 */
const othersOf: Record<number, Sample[]> = {
  6020: friends,
  6021: friends,
  6022: friends,
  6023: [...friends, ...customers],
}

/** The ids of an account run from uid * 100 + 1, its default. The newest account has none. */
export const sampleEntries = (world: World): Entry[] =>
  accounts(world).flatMap(({ uid, userName, userPhone }) => {
    const others = othersOf[uid]
    if (!others) return []
    const home: Sample = [userName, userPhone, 330106, '文三路 138 号 2 幢 501 室']
    // Position sets both id and default: 6023 has 1 + 5 + 7 = 13 entries, 602301 to 602313, and
    // only the first is the default. More than 100 entries would run into the next uid's ids.
    return [home, ...others].map(([name, cellphone, regionId, address], index) => ({
      addressId: uid * 100 + index + 1,
      uid,
      name,
      cellphone,
      regionId,
      address,
      isDefault: Number(index === 0),
    }))
  })
