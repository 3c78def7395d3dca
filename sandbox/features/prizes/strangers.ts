import { picture } from '../../pictures.ts'

const names = [
  '周周',
  '陈一禾',
  '阿沫',
  '爱喝乌龙茶的小鹿',
  '许知夏',
  '顾南',
  '木木',
  '沈星',
  '叶子',
  '白露',
  '唐棠',
  '江晚',
]

/** Shoppers without an account here, who fill the lists of participants. Some have no photo. */
export const stranger = (index: number) => ({
  userName: names[index % names.length]!,
  userPhoto: index % 5 ? picture(`avatar-${index % 5}.webp`) : '',
})
