const runs = new WeakMap<object, Record<string, number>>()

/**
 * Numbers the runs of a read that is made again and again. The answer tells, when the data has
 * come, whether no later run has begun: only then it may be shown.
 */
export function newestRun(owner: object, subject: string): () => boolean {
  const counts = runs.get(owner) ?? {}
  runs.set(owner, counts)
  const run = (counts[subject] = (counts[subject] ?? 0) + 1)
  return () => counts[subject] === run
}
