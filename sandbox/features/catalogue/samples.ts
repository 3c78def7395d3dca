/*
 * Reads the goods from a CSV file, one product per line, and has `makeSkus` add the SKUs to each.
 * Every call reads the file again, so keeping the result is up to the caller.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { SkuInfo } from '@/service/product'
import { makeSkus } from './skus.ts'

export interface Sample extends SkuInfo {
  id: number
  category: string
  title: string
  sell: string
  /** The base name of its picture and video files. */
  picture: string
  sold: number
  /** Keys of `traits` and `periods`, campaign names, and SKU options such as "soldOut". */
  traits: string[]
  labels: string[]
}

/**
 * Gives an empty list for a column that is empty or missing at the end of a line.
 */
const readWords = (text = '') => text.split(' ').filter(Boolean)

function readSample(line: string): Sample {
  // Columns go by position and quotes have no meaning, so no text may contain a comma.
  const [id, category, picture, title, sell, price, marketPrice, sold, choices, traits, labels] =
    line.split(',') as [string, string, string, string, string, ...string[]]
  const model = {
    id: Number(id),
    picture,
    price: Number(price),
    marketPrice: Number(marketPrice),
    choices: readWords(choices || 'standard'),
    traits: readWords(traits),
  }
  return {
    id: model.id,
    category,
    title,
    sell,
    picture,
    sold: Number(sold),
    traits: model.traits,
    labels: readWords(labels),
    ...makeSkus(model),
  }
}

export function readSamples(): Sample[] {
  const text = readFileSync(join(import.meta.dirname, 'goods.csv'), 'utf8')
  // Trimming prevents a product made from a blank last line, and the first line is skipped.
  return text.trim().split('\n').slice(1).map(readSample)
}
