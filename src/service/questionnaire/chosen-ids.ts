import type { QuestionItem } from './types'

/** The options that the user has chosen, in whichever form the back end names them. */
export function chosenIds({ selectIds, selectionList }: QuestionItem) {
  const ids = String(selectIds ?? '').split(',')
  return (selectionList ?? []).map(({ id }) => id).filter((id) => ids.includes(String(id)))
}
