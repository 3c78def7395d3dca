import type { Failure } from '@/framework/hooks'
import { isLost } from './init-hooks'

type Check = () => Promise<boolean>

/** What asks about the request of an owner whose answer was lost. */
const doubts = new WeakMap<object, Check>()

async function wasDoneBefore(owner: object) {
  const wasDone = await doubts.get(owner)?.()
  if (wasDone) doubts.delete(owner)
  return wasDone
}

/**
 * Sends a request that mustn't be done twice. If its answer is lost, `wasDone` asks what is true, at
 * once and before the next try. Resolves with null if the request was done after all.
 */
export async function doOnce<Answer>(
  owner: object,
  send: () => Promise<Answer>,
  wasDone: Check,
): Promise<Answer | null> {
  if (await wasDoneBefore(owner)) return null
  try {
    const answer = await send()
    doubts.delete(owner)
    return answer
  } catch (failure) {
    if (isLost(failure as Failure) && !doubts.has(owner)) doubts.set(owner, wasDone)
    if (await wasDoneBefore(owner).catch(() => false)) return null
    throw failure
  }
}
