import { bus } from '@/kit/bus'
import { showModal } from '@/kit/feedback'
import { deleteAddress, getAddressDetail } from '@/service/address'
import { isRefusal } from '@/utils/init-hooks'

/** Resolves with false when the user cancels. */
export async function confirmDelete(addressId: number): Promise<boolean> {
  const question = { title: '提示', content: '是否确认删除该地址？', confirmText: '删除' }
  if (!(await showModal(question))) return false
  await deleteAddress(addressId).catch(async (failure) => {
    const isGone = await getAddressDetail(addressId).then(() => false, isRefusal)
    if (!isGone) throw failure
  })
  bus.emit('address-update', addressId, 'delete')
  return true
}
