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

/** Nothing when it fails. */
export const getPushConfig = () =>
  quietly(
    service.postForm<PushGroup[]>({
      url: '/pym-user/api/auth/user/push_config/get',
      isToastError: false,
    }),
  )

/** Something when it has worked, nothing when it fails. */
export const editPushConfig = (data: Pick<PushSwitch, 'configKey' | 'configEnable'>) =>
  quietly(
    service.postJson<unknown>({
      url: '/pym-user/api/auth/user/push_config/edit',
      data,
      isToastError: false,
    }),
  )
