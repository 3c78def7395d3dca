import { service } from '@/framework'

declare module '@/kit/bus' {
  interface BusEvents {
    /** The identity cards have changed. Only a deletion names its card. */
    'info-update': [card?: IdCard | '', change?: 'delete']
  }
}

/** An identity card for the customs clearance of cross-border goods. */
export interface IdCard {
  id: number
  realName: string
  idcard: string
  isDefault: number
}

const base = '/pym-user/api/auth/user/idcard'

export const getDefault = () => service.postJson<IdCard | null>({ url: `${base}/default` })

export const getList = () => service.postJson<IdCard[]>({ url: `${base}/list`, fallback: [] })

export const details = (id: number) =>
  service.postForm<IdCard>({ url: `${base}/detail`, data: { id }, needsData: true })

export const setCreate = (data: Omit<IdCard, 'id'>) =>
  service.postForm({ url: `${base}/create`, data })

export const setDefault = (id: number) =>
  service.postForm({ url: `${base}/set_default`, data: { id } })

export const removeIdcard = (id: number) =>
  service.postForm({ url: `${base}/remove`, data: { id } })
