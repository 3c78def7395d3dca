/** Persistent strings. A write that fails is logged and never throws. */
export const storage = {
  get(key: string): string {
    return localStorage.getItem(key) ?? ''
  },

  set(key: string, text: string) {
    try {
      localStorage.setItem(key, text)
    } catch (error) {
      console.error(`storage: "${key}" was not saved`, error)
    }
  },

  remove(key: string) {
    localStorage.removeItem(key)
  },
}

const sessionValues = new Map<string, unknown>()

/** In-memory values, lost on reload. */
export const session = {
  get: (key: string) => sessionValues.get(key),
  set: (key: string, value: unknown) => void sessionValues.set(key, value),
}
