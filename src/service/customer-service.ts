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

const orUndefined = async <Answer>(answer: Promise<Answer>): Promise<Answer | undefined> =>
  answer.catch(() => undefined)

export const requestPushConfig = () =>
  service.postForm<PushGroup[]>({
    url: '/pym-user/api/auth/user/push_config/get',
    isToastError: false,
    fallback: [],
  })

/** Resolves with undefined on failure. */
export const getPushConfig = () => orUndefined(requestPushConfig())

export const requestPushConfigEdit = (data: Pick<PushSwitch, 'configKey' | 'configEnable'>) =>
  service.postJson<unknown>({
    url: '/pym-user/api/auth/user/push_config/edit',
    data,
    isToastError: false,
  })

/** Resolves with undefined on failure, and with the response's data otherwise. */
export const editPushConfig = (data: Pick<PushSwitch, 'configKey' | 'configEnable'>) =>
  orUndefined(requestPushConfigEdit(data))
