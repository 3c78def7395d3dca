import { service } from '@/framework'

/** How many gifts the user has not claimed yet. */
export const getUnreceive = () =>
  service.get<number | null>({ url: '/pym-moments/api/auth/gift/unreceive' })
