/** For the `catch` of a request whose failure has already been shown as a toast. */
export const ignoreFailure = () => undefined
