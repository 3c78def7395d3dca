import { common, config } from '@/framework'
import { host } from '@/kit/host'
import type { SignInService } from '@/kit/host'

/** The code by which the messenger vouches for its user; without one the user has been told why. */
export async function askMessenger(): Promise<string | undefined> {
  let messenger: SignInService | undefined
  try {
    const services = await host.signInServices!()
    messenger = services.find(({ id }) => id === 'weixin')
    if (!messenger) throw new Error('weixin')
  } catch (error) {
    void common.$toast(`获取登录鉴权服务列表失败：${asJson(error)}`)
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

/** The message of an error is no field of its own that JSON would show. */
const asJson = (error: unknown) =>
  JSON.stringify(error instanceof Error ? { message: error.message } : error)
