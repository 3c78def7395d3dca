import { defineComponent, markRaw } from 'vue'
import type DataLoader from '@/components/common/data-loader.vue'
import { globalData } from '@/framework/app'
import { bus } from '@/kit/bus'
import { pageOf } from '@/kit/pages/own-page'
import { storage } from '@/kit/storage'
import { comouteAmount } from '@/service/cart'
import type { CartDiscountSummary, CartGroup, CartLine } from '@/service/cart'
import { cartPromotionGoods } from '@/service/product'
import { newestRun } from '@/utils/newest-run'
import { chosenOf, linesOf } from './selection'
import type { Selection } from './selection'

const invalid = 3
const wantedSkusKey = 'selectIds'

const readIds = (text: string) => text.split(',').filter(Boolean).map(Number)

/** What lies in the cart, and what is chosen of it. Lines are replaced, never changed. */
export const cartContent = defineComponent({
  data: () => ({
    /** Only those whose lines can be bought. */
    groups: markRaw([]) as CartGroup[],
    invalidLines: [] as CartLine[],
    isLoaded: false,
    selection: markRaw(new Set()) as Selection,
    summary: {} as CartDiscountSummary,
    /** The lines whose quantity is on its way to the back end. */
    writing: markRaw(new Map<number, (nums: number) => Promise<number>>()),
  }),

  computed: {
    lines() {
      return linesOf(this.groups)
    },

    chosenLines() {
      return chosenOf(this.lines, this.selection)
    },
  },

  watch: {
    async groups() {
      this.chooseWanted()
      await this.onDiscountDetail()
    },
  },

  methods: {
    async init() {
      pageOf(this)!.title = '购物车'
      this.choose([...this.selection, ...readIds(globalData.cartIds)])
      globalData.cartIds = ''
      await this.loader()?.reload()
    },

    /** Nothing when the user has left the cart. */
    loader() {
      return this.$refs.loader as InstanceType<typeof DataLoader> | null
    },

    /** Gets nothing when a load begins. */
    take(answer?: CartGroup[]) {
      if (!answer) return
      const isInvalid = ({ classificationType }: CartGroup) => classificationType === invalid
      this.invalidLines = answer.find(isInvalid)?.cartDetailList ?? []
      const groups = answer.filter((group) => !isInvalid(group))
      this.groups = markRaw(groups.map(this.completeGroup))
      this.isLoaded = true
      this.choose(this.chosenLines.map(({ id }) => id))
      bus.emit('cartNumsChange', this.lines.length)
    },

    /** A line that is as before stays the same record, and isn't drawn anew. */
    completeGroup(group: CartGroup, _groupIdx: number): CartGroup {
      const before = new Map(this.lines.map((line) => [JSON.stringify(line), line]))
      const cartDetailList = group.cartDetailList.map((answer) => {
        const line = { ...answer, promotionGoods: cartPromotionGoods[answer.id] ?? undefined }
        return before.get(JSON.stringify({ ...line, _groupIdx })) ?? { ...line, _groupIdx }
      })
      return { ...group, cartDetailList }
    },

    choose(ids: Iterable<number>) {
      this.selection = markRaw(new Set(ids))
    },

    /** The page of a full reduction leaves word which goods it has just put in. */
    chooseWanted() {
      const wanted = readIds(storage.get(wantedSkusKey))
      if (!wanted.length) return
      storage.remove(wantedSkusKey)
      const found = wanted.flatMap((skuId) => this.lines.find((line) => line.skuId === skuId) ?? [])
      this.choose([...this.selection, ...found.map(({ id }) => id)])
    },

    async onDiscountDetail() {
      if (this.writing.size) return
      const isNewest = newestRun(this, 'summary')
      const buySkuInfos = this.chosenLines.map(({ nums: num, goodsId, skuId, totalAmt }) => {
        return { num, goodsId, skuId, totalAmt }
      })
      const summary = buySkuInfos.length
        ? await comouteAmount({ buySkuInfos }).catch(() => this.summary)
        : {}
      if (isNewest()) this.summary = summary ?? {}
    },

    replace({ id }: CartLine, changes: Partial<CartLine>) {
      const change = (line: CartLine) => (line.id === id ? { ...line, ...changes } : line)
      const changeIn = (group: CartGroup): CartGroup => {
        return { ...group, cartDetailList: group.cartDetailList.map(change) }
      }
      this.groups = markRaw(this.groups.map(changeIn))
    },

    /** A sale has begun. */
    countFinish({ skuId }: CartLine) {
      const line = this.lines.find((one) => one.skuId === skuId)
      if (line?.status === 20) this.replace(line, { status: 30 })
    },
  },
})
