/*
 * Keeps a list of search words in storage, under a key for each name. The constructor reads the
 * list once; after that every change is made to the array in place and the result is stored at
 * once, so holders of `list` see it too.
 */
import { storage } from '@/kit/storage'

/** An empty or damaged history has no words. */
function readWords(json: string): string[] {
  try {
    // Valid JSON that is not a list, such as `null`, has no `filter`; the error leads to the empty
    // list as well.
    return JSON.parse(json).filter((word: unknown) => typeof word === 'string')
  } catch {
    return []
  }
}

/** The last words that the user has searched for, newest first. */
export class SearchHistory {
  readonly cacheKey: string
  readonly list: string[]

  constructor(
    name: string,
    readonly maxLength: number,
  ) {
    this.cacheKey = `qov-search-${name}`
    this.list = readWords(storage.get(this.cacheKey))
  }

  add(word: string) {
    if (!word) return
    const index = this.list.indexOf(word)
    // A known word only changes its place, so the list never grows here and needs no cutting.
    if (index >= 0) return this.moveToFirst(index)
    this.list.unshift(word)
    // Cuts from the end, where the oldest words are.
    this.list.splice(this.maxLength)
    this.save()
  }

  moveToFirst(index: number) {
    this.list.unshift(...this.list.splice(index, 1))
    this.save()
  }

  remove(index: number) {
    this.list.splice(index, 1)
    this.save()
  }

  removeAll() {
    this.list.splice(0)
    storage.remove(this.cacheKey)
  }

  private save() {
    storage.set(this.cacheKey, JSON.stringify(this.list))
  }
}
