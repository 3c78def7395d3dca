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

export const requestMerchantId = (goodsId: number | string) =>
  service.postForm<number | null>({
    url: '/pym-marketing/api/seckill_goods/supplier/merchant',
    data: { goodsId },
    isToastError: false,
  })

/** The merchant who supplies a product; undefined on failure. */
export const getMerchantIdByProduct = async (goodsId: number | string) =>
  (await orUndefined(requestMerchantId(goodsId))) ?? undefined

export const requestUserInfoUpload = () =>
  service.postForm<unknown>({
    url: '/pym-order-after-sales/api/auth/update_info',
    isToastError: false,
  })

/** Has the back end refresh what customer service knows of the user. Never rejects. */
export const uploadUserInfo = () => orUndefined(requestUserInfoUpload())

export const requestAuthToken = () =>
  service.get<string | null>({ url: '/pym-user/api/auth/qiyu/auth_token', isToastError: false })

/** The token for the customer-service module; empty on failure. */
export const getAuthToken = async () => (await orUndefined(requestAuthToken())) ?? ''
