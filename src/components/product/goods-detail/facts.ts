/*
 * Brings product parameters, health attributes and notes stored as JSON into one shape, Fact, so
 * that they can be shown alike. The functions keep no state and turn absent input into an empty
 * list.
 */
import type { HealthInfo, ProductParameter } from '@/service/product'

export interface Fact {
  label: string
  value: string
  bold?: number | boolean
  color?: string
}

interface Note {
  name: string
  value: string
  boldStyle?: number | boolean
  colorStyle?: string
}

const brand = '品牌'

/** Health attributes go after the first row, which is then repeated unless it is the brand. */
export function attributeFacts(parameters: ProductParameter[] = [], health?: HealthInfo | null) {
  const facts = parameters.map(({ colorStyle: color, ...parameter }): Fact => {
    return { ...parameter, color }
  })
  // Values of type image are dropped, since a Fact shows its value as text.
  const attributes = health?.attributeList?.filter(({ type }) => type !== 'image') ?? []
  return health
    ? [
        ...facts.slice(0, 1),
        ...attributes.map(({ name, val }): Fact => ({ label: name, value: val })),
        ...facts.filter(({ label }) => label !== brand),
      ]
    : facts
}

/** Malformed JSON hides only these notes, not the page. */
export function readNotes(text?: string): Fact[] {
  // The try also covers the mapping, so valid JSON that is not an array ends in an empty list too.
  try {
    const notes: Note[] = JSON.parse(text || '[]')
    return notes.map(({ name, value, boldStyle, colorStyle }) => {
      return { label: name, value, bold: boldStyle, color: colorStyle }
    })
  } catch (error) {
    console.warn('the notes of a product cannot be read', error)
    return []
  }
}

/**
 * Empty pieces are dropped: "a,,b" gives two pictures and "" gives none.
 */
export const splitPictures = (list?: string) => list?.split(',').filter(Boolean) ?? []
