/*
 * Keeps the state of the phone form, and passes its values to the calls that send a code and bind
 * the number.
 */
import { computed, reactive, ref } from 'vue'
import { useSmsCode } from '@/components/common/use-sms-code'
import { bindPhone, sendCode } from '@/service/user/user'

/** The form that binds a phone number to an account without one. */
export function useNewPhone() {
  const mobile = ref('')
  const code = ref('')
  const sms = useSmsCode()

  const isFilled = computed(() => Boolean(mobile.value && code.value))
  const countDownText = computed(() => (sms.loadSecond ? `${sms.second}秒后重新获取` : ''))

  const requestCode = () => sms.requestFor(mobile.value, (mobile) => sendCode({ mobile }))
  const bind = () => bindPhone({ phone: mobile.value, smsCode: code.value })

  // `reactive` unwraps the refs, so users write `form.mobile` without `.value`; destructuring the
  // result would lose that link.
  return reactive({ mobile, code, isFilled, countDownText, requestCode, bind })
}
