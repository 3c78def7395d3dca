/** Values that could not be saved. They still hold until the app is reloaded. */
const unsaved = new Map<string, string>()

/** Persistent strings. Never throws, even when the browser's storage is full or denied. */
export const storage = {
  get(key: string): string {
    try {
      return unsaved.get(key) ?? localStorage.getItem(key) ?? ''
    } catch {
      return ''
    }
  },

  set(key: string, text: string) {
    try {
      localStorage.setItem(key, text)
      unsaved.delete(key)
    } catch (error) {
      unsaved.set(key, text)
      console.warn(`storage: "${key}" was not saved`, error)
    }
  },

  remove(key: string) {
    unsaved.delete(key)
    try {
      localStorage.removeItem(key)
    } catch {
      // Denied storage holds nothing to remove.
    }
  },

  /** Calls `listener` when another tab has changed the value. Returns a function that stops it. */
  onChange(key: string, listener: () => void) {
    const onStorage = (event: StorageEvent) => {
      const isCleared = event.key === null
      if (isCleared || event.key === key) listener()
    }
    addEventListener('storage', onStorage)
    return () => removeEventListener('storage', onStorage)
  },
}

const sessionValues = new Map<string, unknown>()

/** In-memory values, lost on reload. */
export const session = {
  get: (key: string) => sessionValues.get(key),
  set: (key: string, value: unknown) => void sessionValues.set(key, value),
}
