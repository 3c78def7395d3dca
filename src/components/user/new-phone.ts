import { defineComponent } from 'vue'
import { codeRequest } from '@/components/common/code-request'
import { sendCode } from '@/service/user/user'
import { isPhone } from '@/utils/account-rules'

/** A phone number that the user proves to be theirs, to bind it. */
export const newPhone = defineComponent({
  mixins: [codeRequest],

  data: () => ({ mobile: '', code: '' }),

  methods: {
    askForCode() {
      if (this.loadSecond) return
      if (!isPhone(this.mobile)) return void this.$toast('请输入正确的手机号')
      return this.requestCode(() => sendCode({ mobile: this.mobile }))
    },
  },
})
