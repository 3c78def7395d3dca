import { picture } from '../../pictures.ts'

const nicks = ['橘子汽水', '晚风', '一颗柚子', '阿梨', '半糖去冰', '山茶', '麦麦妈', '小鱼干']

/** Viewers without an account, who fill the chat and the rankings. */
export const audience = () =>
  nicks.map((nick, index) => ({
    uid: 7001 + index,
    nick,
    avatar: picture(`avatar-${9 + index}.webp`),
  }))
