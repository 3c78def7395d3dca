import { bus } from '@/kit/bus'
import { showModal } from '@/kit/feedback'
import { deleteAddress } from '@/service/address'

/** Resolves with false when the user cancels. */
export async function confirmDelete(addressId: number): Promise<boolean> {
  const question = { title: '提示', content: '是否确认删除该地址？', confirmText: '删除' }
  if (!(await showModal(question))) return false
  await deleteAddress(addressId).catch((failure) => {
    bus.emit('address-update', addressId) // whoever shows it reads whether it is still there
    throw failure
  })
  bus.emit('address-update', addressId, 'delete')
  return true
}
