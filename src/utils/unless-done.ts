import type { Failure } from '@/framework/hooks'
import { ignoreFailure } from './ignore-failure'

/**
 * For a request that would make something again if it was sent twice: pass it to `catch`. The request
 * has succeeded after all when `isDone` finds what it was to make.
 */
export const unlessDone = (isDone: () => Promise<unknown>) => async (failure: Failure) => {
  if (!(await isDone().catch(ignoreFailure))) throw failure
}
