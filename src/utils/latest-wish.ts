/**
 * Writes one value of one record, never two at a time: of the wishes that come while one is on its
 * way only the latest follows. Each call resolves when nothing is left to write, with what the back
 * end holds then; a refused wish leaves it as it was.
 */
export function latestWish<Value>(held: Value, write: (value: Value) => Promise<unknown>) {
  let wish = held
  let work: Promise<Value> | undefined

  async function fulfil() {
    while (wish !== held) {
      const value = wish
      try {
        await write(value)
        held = value
      } catch {
        if (wish === value) wish = held
      }
    }
    return held
  }

  return (value: Value): Promise<Value> => {
    wish = value
    return (work ??= fulfil().finally(() => (work = undefined)))
  }
}
