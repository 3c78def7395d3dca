import type { RawAmount } from '@/utils/amount'

/** The fields that the swiper reads from an item of its list. */
export interface SwiperRecord {
  image?: string
  title?: string
  type?: string
  /** A video's address; the item's picture is then its cover. */
  url?: string
  price?: RawAmount
  maxPrice?: RawAmount
  marketPrice?: RawAmount
  maxMarketPrice?: RawAmount
}

export interface Slide {
  picture: string | undefined
  record: SwiperRecord
  isVideo: boolean
  label: string
}

/** A slide is the address of a picture, or a record that holds it in the named field. */
export function readSlide(item: string | object, name: string, index: number): Slide {
  const record: SwiperRecord = typeof item === 'string' ? {} : item
  return {
    picture: typeof item === 'string' ? item : (item as Record<string, string | undefined>)[name],
    record,
    isVideo: record.type === 'video',
    label: record.title || `第${index + 1}张`,
  }
}
