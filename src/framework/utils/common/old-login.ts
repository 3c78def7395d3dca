import { storage } from '@/kit/storage'
import { quietFailure } from '../../hooks'

/** Reads the login stored by older app versions. For the current user, use the login service. */
export async function $checkLogin(): Promise<object> {
  if (!storage.get('ticket')) throw quietFailure
  return JSON.parse(storage.get('userInfo') || '{}')
}
