import { common, config } from '@/framework'
import { host } from '@/kit/host'
import type { SignInService } from '@/kit/host'

/** The code by which the messenger vouches for its user; without one the user has been told why. */
export async function askMessenger(): Promise<string | undefined> {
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
