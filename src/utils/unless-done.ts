import type { Failure } from '@/framework/hooks'
import { ignoreFailure } from './ignore-failure'
import { isLost } from './init-hooks'

/**
 * For a request whose effect can be read, such as a new entry: pass it to `catch`. After a lost answer
 * the request has succeeded after all if `isDone` finds its effect. A refusal stays a refusal.
 */
export const unlessDone = (isDone: () => Promise<unknown>) => async (failure: Failure) => {
  if (!isLost(failure) || !(await isDone().catch(ignoreFailure))) throw failure
}
