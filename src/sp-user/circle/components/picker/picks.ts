export const maxPicks = 5

interface Entry {
  id: number | string
}

export interface PickedProduct extends Entry {
  thumb: string
}

export type PickedTopic = Entry

/** A stored post and a list may give the same id as a number and as text. */
const isSame = (one: Entry, other: Entry) => String(one.id) === String(other.id)

export const isPicked = (picks: Entry[], pick: Entry) => picks.some((one) => isSame(one, pick))

export const togglePick = <One extends Entry>(picks: One[], pick: One) =>
  isPicked(picks, pick) ? picks.filter((one) => !isSame(one, pick)) : [...picks, pick]
