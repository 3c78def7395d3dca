import { service } from '@/framework'
import { unlessDone } from '@/utils/unless-done'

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
  isDefault?: number
}

export const getDefault = () =>
  service.postJson<IdCard | null>({ url: '/pym-user/api/auth/user/idcard/default' })

export const getList = () =>
  service.postJson<IdCard[]>({ url: '/pym-user/api/auth/user/idcard/list', fallback: [] })

export const details = (id: number) =>
  service.postForm<IdCard>({
    url: '/pym-user/api/auth/user/idcard/detail',
    data: { id },
    needsData: true,
  })

const isSame = (one: Omit<IdCard, 'id'>) => (other: IdCard) =>
  one.realName === other.realName && one.idcard === other.idcard

export const setCreate = (data: Omit<IdCard, 'id'>) =>
  service
    .postForm({
      url: '/pym-user/api/auth/user/idcard/create',
      data,
      // The form shows the refusal in a dialog of its own.
      isToastError: false,
    })
    .catch(unlessDone(async () => (await getList()).some(isSame(data))))

export const setDefault = (id: number) =>
  service.postForm({ url: '/pym-user/api/auth/user/idcard/set_default', data: { id } })

export const removeIdcard = (id: number) =>
  service.postForm({ url: '/pym-user/api/auth/user/idcard/remove', data: { id } })
