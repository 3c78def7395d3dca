import type { Failure } from '@/framework/hooks'
import { isRefusal } from './init-hooks'

/**
 * For a request that moves an entry of a list or takes it out: pass it to `catch`. A refusal has the
 * list read again, because the entry may have gone already. A lost answer doesn't: another entry would
 * come to lie under a finger that tries again.
 */
export const afterRefusal = (reread: () => unknown) => async (failure: Failure) => {
  if (isRefusal(failure)) await reread()
  throw failure
}
