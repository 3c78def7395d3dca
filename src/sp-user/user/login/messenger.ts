import { common, config } from '@/framework'
import { host } from '@/kit/host'
import type { SignInService } from '@/kit/host'

/** Gets an authorisation code from the messenger app. On failure it shows a toast and returns nothing. */
export async function getMessengerCode(): Promise<string | undefined> {
  let messenger: SignInService | undefined
  try {
    const services = await host.signInServices!()
    messenger = services.find(({ id }) => id === 'weixin')
    if (!messenger) throw new Error('没有微信登录服务')
  } catch (error) {
    const { message } = error as Error
    void common.$toast(`获取登录鉴权服务列表失败：${JSON.stringify({ message })}`)
    return
  }

  try {
    const { code } = await messenger.authorize({
      scope: 'snsapi_userinfo',
      appId: config.wxAppId,
    })
    return code
  } catch (error) {
    void common.$toast(`微信授权失败：${(error as Error).message}`)
  }
}
