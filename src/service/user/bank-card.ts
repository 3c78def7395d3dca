import { service } from '@/framework'

/** Texts a code to the bound phone, to verify the user's identity. */
export const sendCode = () =>
  service.postForm<null>({ url: '/pym-user/api/auth/user/bank_card/send_sms_code' })

export const verifyCode = (code: string) =>
  service.postForm<null>({
    url: '/pym-user/api/auth/user/bank_card/verify_sms_code',
    data: { code },
  })
