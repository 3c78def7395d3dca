/** Texts that outlive the run. A full or forbidden store loses the text, never the caller. */
export const storage = {
  get(key: string): string {
    return localStorage.getItem(key) ?? ''
  },

  set(key: string, text: string) {
    try {
      localStorage.setItem(key, text)
    } catch (error) {
      console.error(`storage: "${key}" was not kept`, error)
    }
  },

  remove(key: string) {
    localStorage.removeItem(key)
  },
}

const kept = new Map<string, unknown>()

/** Values for this run of the app only. */
export const session = {
  get: (key: string) => kept.get(key),
  set: (key: string, value: unknown) => void kept.set(key, value),
}
