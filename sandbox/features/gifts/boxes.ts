/*
 * Serves the gift boxes and their blessings from a fixed list of themes. Box ids come from the
 * order of `themes`, so inserting a theme anywhere but at the end renumbers the later boxes.
 */
import type { blessingsList, giftsBoxs } from '@/service/give-gifts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'

const themes = [
  ['一份心意', 'red', '愿你被这个世界温柔以待，所遇皆美好，所行皆坦途。', '一点心意，愿你喜欢。'],
  ['谢谢有你', 'mint', '谢谢你一直都在。', '这一路多亏有你，小小礼物请收下。'],
  ['生日快乐', 'sun', '生日快乐，愿你岁岁常欢愉。', '新的一岁，万事胜意。'],
  ['为你珍藏', 'night', '猜猜里面是什么？', '看到它的第一眼，就想到了你。'],
] as const

/**
 * A blessing's id joins its box and its place: the second one of box 3 gets 31. This stays unique
 * up to ten blessings a box.
 */
const boxes = () =>
  themes.map(([name, mood, ...texts], index) => ({
    id: index + 1,
    name,
    imageUrl: picture(`campaign/cover-gift-${mood}.webp`),
    blessings: texts.map((blessings, place) => ({ id: 10 * (index + 1) + place, blessings })),
  }))

export const boxOf = ({ boxId }: { boxId?: number }) => boxes().find(({ id }) => id === boxId)

export const endpoints: Endpoints = {
  'POST /pym-moments/api/transform/give/gifts/box/list': (): Answer<typeof giftsBoxs> =>
    boxes().map(({ id, imageUrl }) => ({ id, imageUrl })),

  'POST /pym-moments/api/transform/give/gifts/blessings/list/v2': ({
    fields,
  }: Call<{ giftsBoxId: number }>): Answer<typeof blessingsList> =>
    boxOf({ boxId: fields.giftsBoxId })?.blessings ?? [],
}
