const runs = new WeakMap<object, Record<string, number>>()

/**
 * Guards a repeated read against stale responses. Call it before the request; the returned function
 * is true only while no later run of the same subject has started.
 */
export function newestRun(owner: object, subject: string): () => boolean {
  const counts = runs.get(owner) ?? {}
  runs.set(owner, counts)
  const run = (counts[subject] = (counts[subject] ?? 0) + 1)
  return () => counts[subject] === run
}
