import type { UserTitle } from '@/service/user/user'
import { picture } from '../../pictures.ts'

const titles = (): UserTitle[] => [
  { titleId: 1, titleImg: picture('sized/w340h102/title-old-friend.webp') },
  { titleId: 2, titleImg: picture('sized/w340h102/title-reviewer.webp') },
  { titleId: 3, titleImg: picture('sized/w388h102/title-stylist.webp') },
  { titleId: 4, titleImg: picture('sized/w388h102/title-skin-care.webp') },
]

/** Title ids by uid. */
const worn: Record<number, number[]> = { 6022: [2, 3], 6023: [1, 2, 3, 4] }

export const titlesOf = (uid: number) =>
  titles().filter(({ titleId }) => worn[uid]?.includes(titleId))
