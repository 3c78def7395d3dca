/** The folder for the saved world and for uploads. */
export const worldFolder = process.env.SANDBOX_DIR ?? '.sandbox'

/** The app's environment variables, filled in before the first request. */
export const settings = {} as ImportMetaEnv
