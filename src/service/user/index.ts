export * from './app'

/** The profile completion that may be waited for; none ever is. */
export const getUserInfoPromise = () => ({ resolve() {} })
