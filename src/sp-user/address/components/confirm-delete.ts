/*
 * Asks the user, deletes the address and announces it on the bus.
 */
import { bus } from '@/kit/bus'
import { showModal } from '@/kit/feedback'
import { deleteAddress } from '@/service/address'
import { afterRefusal } from '@/utils/after-refusal'

/** Resolves with false when the user cancels. */
export async function confirmDelete(addressId: number): Promise<boolean> {
  const question = { title: '提示', content: '是否确认删除该地址？', confirmText: '删除' }
  if (!(await showModal(question))) return false
  // The event sent from this handler names no entry, unlike the one after it, which carries the id
  // and `delete`.
  await deleteAddress(addressId).catch(afterRefusal(() => bus.emit('address-update')))
  bus.emit('address-update', addressId, 'delete')
  return true
}
