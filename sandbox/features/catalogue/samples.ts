import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { SkuInfo } from '@/service/product'
import { makeSkus } from './skus.ts'

export interface Sample extends SkuInfo {
  id: number
  category: string
  title: string
  sell: string
  /** The name that its picture and its film share. */
  picture: string
  sold: number
  /** Keys of `terms` and of `periods`, campaigns, and what is special about its SKUs. */
  terms: string[]
  labels: string[]
}

const readWords = (text = '') => text.split(' ').filter(Boolean)

function readSample(line: string): Sample {
  const [id, category, picture, title, sell, price, marketPrice, sold, choices, terms, labels] =
    line.split(',') as [string, string, string, string, string, ...string[]]
  const model = {
    id: Number(id),
    picture,
    price: Number(price),
    marketPrice: Number(marketPrice),
    choices: readWords(choices || 'standard'),
    terms: readWords(terms),
  }
  return {
    id: model.id,
    category,
    title,
    sell,
    picture,
    sold: Number(sold),
    terms: model.terms,
    labels: readWords(labels),
    ...makeSkus(model),
  }
}

export function readSamples(): Sample[] {
  const text = readFileSync(join(import.meta.dirname, 'goods.csv'), 'utf8')
  return text.trim().split('\n').slice(1).map(readSample)
}
