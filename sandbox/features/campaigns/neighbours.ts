import { picture } from '../../pictures.ts'

const names = [
  '阿沫',
  '周周',
  '陈一禾',
  '苏晚',
  '南枝',
  '小鹿',
  '白露',
  '木子',
  '安安',
  '叶青',
  '米粒',
  '爱喝乌龙茶的小鹿',
]

/** A shopper without an account, to fill the lists of a campaign. A few have no photo. */
export const neighbour = (index: number) => ({
  userName: names[index % names.length]!,
  userPhoto: index % 10 === 9 ? '' : picture(`avatar-${(index % 4) + 1}.webp`),
})
