import { service } from '@/framework'

export interface PushGroup {
  configGroup: string
  configList?: PushSwitch[]
}

export interface PushSwitch {
  configKey: string
  configTitle: string
  configDesc: string
  /** 1 on, else off. */
  configEnable: number
}

const quietly = async <Answer>(answer: Promise<Answer>): Promise<Answer | undefined> =>
  answer.catch(() => undefined)

export const requestPushConfig = () =>
  service.postForm<PushGroup[]>({
    url: '/pym-user/api/auth/user/push_config/get',
    isToastError: false,
  })

/** Nothing when it fails. */
export const getPushConfig = () => quietly(requestPushConfig())

export const requestPushConfigEdit = (data: Pick<PushSwitch, 'configKey' | 'configEnable'>) =>
  service.postJson<unknown>({
    url: '/pym-user/api/auth/user/push_config/edit',
    data,
    isToastError: false,
  })

/** Something when it has worked, nothing when it fails. */
export const editPushConfig = (data: Pick<PushSwitch, 'configKey' | 'configEnable'>) =>
  quietly(requestPushConfigEdit(data))
