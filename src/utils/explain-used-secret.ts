import type { Failure } from '@/framework/hooks'
import { showModal } from '@/kit/feedback'
import { isLost } from './init-hooks'

const content =
  '没有收到结果，但提交可能已生效。如果再试时提示密码或验证码错误，请使用新密码，或重新获取验证码'

/**
 * For a request that changes a password or uses up an SMS code: pass it to `catch`. When its answer
 * is lost, a second try may be refused for a password or code that the user has typed correctly.
 */
export function explainUsedSecret(failure: Failure): never {
  if (isLost(failure)) {
    void showModal({ title: '提示', content, showCancel: false, confirmText: '知道了' })
  }
  throw failure
}
