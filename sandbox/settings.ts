/** What the app was built with. Filled from vite's configuration before the first call. */
export const settings = {} as ImportMetaEnv
