/** Where the sandbox keeps what it remembers. */
export const worldFolder = process.env.SANDBOX_DIR ?? '.sandbox'

/** What the app was built with. Filled from vite's configuration before the first call. */
export const settings = {} as ImportMetaEnv
