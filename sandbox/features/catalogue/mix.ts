import type { Sample } from './samples.ts'

/** Takes the first item of each kind, then the second of each, and so on. */
function interleave<Item>(items: Item[], kindOf: (item: Item) => string): Item[] {
  const counts: Record<string, number> = {}
  return items
    .map((item) => ({ item, turn: (counts[kindOf(item)] = (counts[kindOf(item)] ?? 0) + 1) }))
    .sort((one, other) => one.turn - other.turn)
    .map(({ item }) => item)
}

/** A picture's name is its model ("bag-moon"), optionally followed by a colour ("-teal"). */
const modelOf = ({ picture }: Sample) => picture.split('-', 2).join('-')

/** Many samples share a picture; this order keeps look-alikes apart in a list. */
export const mixGoods = <Goods extends Sample>(goods: Goods[]) =>
  interleave(
    interleave(goods, ({ picture }) => picture),
    modelOf,
  )
