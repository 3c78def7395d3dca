/*
 * Changes the quantity of a line on the screen first and at the back end afterwards. A decrease
 * that would cost the line its picks needs the user's consent before anything is changed. Each
 * line has its own queue of writes, and all writes together feed one promise, which settling waits
 * for.
 */
import { defineComponent } from 'vue'
import { showModal } from '@/kit/feedback'
import { changeNum } from '@/service/cart'
import type { CartLine } from '@/service/cart'
import { cartPromotionGoods } from '@/service/product'
import { writeQueue } from '@/utils/write-queue'
import { missesExchange } from './amounts'
import { cartContent } from './cart-content'
import { hasPicks } from './selection'

export const cartQuantities = defineComponent({
  mixins: [cartContent],

  data: () => ({
    isAsking: false,
    /** Settles when the back end has heard of all changes so far. */
    written: Promise.resolve() as Promise<unknown>,
  }),

  methods: {
    async changeQty(line: CartLine, nums: number) {
      // While the dialog is open, further changes are dropped, not queued.
      if (this.isAsking) return
      // The threshold is tested on a copy with the new quantity: at a price of 100 and a threshold
      // of 200, going from 2 to 1 asks first.
      const losesPicks = nums < line.nums && hasPicks(line) && missesExchange({ ...line, nums })
      if (losesPicks && !(await this.giveUpPicks(line))) return
      // Adds to the earlier writes instead of replacing them, so a waiting caller also waits for
      // other lines, and fails if one of them fails.
      this.written = Promise.all([this.written, this.write(line, nums)])
    },

    async giveUpPicks(line: CartLine) {
      const { payAmount } = line.promotionActivityVo!
      const content = `下单满${payAmount}元才能换购哦~点击确定将移除换购商品`
      this.isAsking = true
      const isSure = await showModal({ title: '提示', content })
      this.isAsking = false
      if (!isSure) return false
      // The picks are held twice, in the shared record and in the line on show, and both have to
      // go.
      cartPromotionGoods[line.id] = null
      this.replace(line, { promotionGoods: undefined })
      return true
    },

    /** Shows the wish at once, and in the end what the back end holds. */
    async write(line: CartLine, wish: number) {
      const { id } = line
      // Changes made while a request is under way join the same queue. It starts from the quantity
      // before the first of them.
      const write = this.writing.get(id) ?? writeQueue(line.nums, (nums) => changeNum(id, nums))
      this.writing.set(id, write)
      this.replace(line, { nums: wish })
      const nums = await write(wish)
      // The next change then starts a new queue from the quantity just confirmed.
      this.writing.delete(id)
      this.replace(line, { nums })
      const loader = this.loader()
      if (loader?.loading) await loader.reload() // its answer may be older
    },
  },
})
