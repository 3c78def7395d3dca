import { storage } from '@/kit/storage'
import type { GiftReceiver } from '@/service/give-gifts'

const key = 'specifyUserIds'

/** Hands the receivers named so far to the page that chooses them. */
export function storeNamedReceivers(users: GiftReceiver[]) {
  if (users.length) storage.set(key, JSON.stringify(users))
}

export function takeNamedReceivers(): GiftReceiver[] {
  const text = storage.get(key)
  storage.remove(key)
  return text ? JSON.parse(text) : []
}
