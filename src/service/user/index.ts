export * from './app'

/** Resolving does nothing, because nothing in the app waits for a profile completion. */
export const getUserInfoPromise = () => ({ resolve() {} })
