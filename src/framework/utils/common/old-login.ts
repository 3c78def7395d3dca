import { storage } from '@/kit/storage'
import { quietFailure } from '../../hooks'

/** Reads what a login of earlier versions has kept; for the user of today ask the login service. */
export async function $checkLogin(): Promise<object> {
  if (!storage.get('ticket')) throw quietFailure
  return JSON.parse(storage.get('userInfo') || '{}')
}
