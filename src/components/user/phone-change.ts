import { defineComponent } from 'vue'
import { pageBelow } from '@/kit/pages/stack'
import { getUserInfo } from '@/service/user/user'
import { isInFront } from '@/utils/in-front'

/** For a page that gives the user another phone: the page below it then shows the user afresh. */
export const phoneChange = defineComponent({
  data: () => ({ phoneChanged: false }),

  onBackPress() {
    if (this.phoneChanged) void pageBelow()?.call('init', '')
  },

  methods: {
    /** Goes on when the user has read it, who may have left before that. */
    async finishChange(goOn: () => unknown) {
      this.phoneChanged = true
      getUserInfo().catch(() => {})
      await this.$toast('绑定成功', 'success')
      if (isInFront(this)) goOn()
    },
  },
})
