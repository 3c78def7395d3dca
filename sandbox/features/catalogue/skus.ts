/*
 * Turns a product model into its attributes and its SKUs, one for each combination of the values
 * of its choices. Ids, stock and gaps derive from the model's id and a combination's position, so
 * reordering choices or values changes which SKU an id means. A model needs at least one choice,
 * since a SKU's picture comes from its first value.
 */
import type { ProductSku, SkuAttribute, SkuInfo } from '@/service/product'
import { picture } from '../../pictures.ts'
import { choices } from './choices.ts'
import { pointsPrice } from './points.ts'

interface Model {
  id: number
  picture: string
  price: number
  marketPrice: number
  choices: string[]
  traits: string[]
}

interface Value {
  id: number
  value: string
  thumb: string
  factor: number
  note?: string
}

const choiceNames = Object.keys(choices)

function readValues(choiceName: string, ownPicture: string): Value[] {
  const { values, pictures, notes } = choices[choiceName]!
  // Each choice gets a block of a hundred ids by its place in `choices`: the third value of the
  // second choice has id 202.
  const firstId = (choiceNames.indexOf(choiceName) + 1) * 100
  return Object.entries(values).map(([value, factor], index) => ({
    id: firstId + index,
    value,
    thumb: picture(`goods/${pictures?.[index] ?? ownPicture}.webp`),
    factor,
    note: notes?.[index],
  }))
}

/**
 * The last list varies fastest: lists of two and three values give six combinations, the first
 * three sharing their first value.
 */
const combine = (lists: Value[][]) =>
  lists.reduce<Value[][]>(
    (combinations, values) =>
      combinations.flatMap((combination) => values.map((value) => [...combination, value])),
    [[]],
  )

/** The first attribute is the main one, whose values have pictures. */
export function makeSkus(model: Model): SkuInfo {
  const lists = model.choices.map((name) => readValues(name, model.picture))
  const attrList = model.choices.map((name, index): SkuAttribute => ({
    id: choiceNames.indexOf(name) + 1,
    name: choices[name]!.name,
    mainAttr: Number(index === 0),
    values: lists[index]!.map(({ id, value, thumb }) => ({ id, value, thumb })),
  }))
  // Numbering comes before the filter, so a gap leaves the ids of later SKUs as they were.
  const skuList = combine(lists)
    .map((values, index) => makeSku(model, values, index))
    .filter((_, index) => !isMissing(model, index))
  return { attrList, skuList }
}

function makeSku(model: Model, values: Value[], index: number): ProductSku {
  const skuId = model.id * 100 + index + 1
  // Factors multiply: 1.2 and 1.1 turn a price of 1000 into 1320.
  const factor = values.reduce((product, value) => product * value.factor, 1)
  const price = Math.round(model.price * factor)
  const marketPrice = Math.round(model.marketPrice * factor)
  const pointsInfo = pointsPrice(model.traits, price, marketPrice)
  return {
    skuId,
    properties: values.map(({ id }) => id).join(','),
    propertiesName: values.map(({ value }) => value).join('，'),
    attributes: values.map(({ id }) => ({ id })),
    price,
    marketPrice,
    stock: sampleStock(model, index),
    afterSaleStock: Math.min(3, sampleStock(model, index)),
    hot: Number(index === 0 && values.length > 1),
    thumb: values[0]!.thumb,
    imageAbbreviation: values[0]!.value,
    skuLabelName: values.map(({ note }) => note).find(Boolean),
    skuPointsInfo: pointsInfo && { skuId, ...pointsInfo },
  }
}

/** Some goods aren't made in every size of every colour. */
const isMissing = ({ traits }: Model, index: number) => traits.includes('gaps') && index % 6 === 2

/** Every fifth SKU is sold out. */
function sampleStock({ id, traits }: Model, index: number): number {
  if (traits.includes('soldOut') || index % 5 === 4) return 0
  // Gives 8 to 157 pieces, the same on each call: model 1001 at index 0 has 8 + 31031 % 150 = 139.
  return 8 + ((id * 31 + index * 17) % 150)
}
