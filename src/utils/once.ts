/** Runs `create` on the first call and caches the result; a failure is not cached. */
export function once<Value>(create: () => Promise<Value>): () => Promise<Value> {
  let cached: Promise<Value> | undefined
  return () =>
    (cached ??= create().catch((failure) => {
      cached = undefined
      throw failure
    }))
}
