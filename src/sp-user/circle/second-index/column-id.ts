import { $decodeChineseChar } from '@/framework/utils/common'

/** Reads the JSON text of an id, or of a list of ids whose last one counts. '' is no column. */
export function readColumnId(text = ''): number | '' {
  try {
    return Number([JSON.parse($decodeChineseChar(text))].flat().at(-1)) || ''
  } catch {
    return ''
  }
}
