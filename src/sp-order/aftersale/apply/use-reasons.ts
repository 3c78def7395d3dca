/*
 * Loads the aftersale reasons for the form's type and filters them by the form's receive type,
 * which the load itself may set. The private state is written by load and exposed through computed
 * values, so callers can read it but change it only by loading.
 */
import { computed, reactive } from 'vue'
import { $toast } from '@/framework/utils/common'
import { getReasonList } from '@/service/aftersale'
import type { AftersaleReason } from '@/service/aftersale'
import { newestRun } from '@/utils/newest-run'
import type { ApplyForm } from './rules'
import { reasonTypeOf } from './types'

export const RECEIVE_TYPE = { NOT_RECEIVED: 0, RECEIVED: 1, EITHER: 2 } as const

const fits = (reason: AftersaleReason, receiveType?: number) =>
  reason.receiveType === receiveType || reason.receiveType === RECEIVE_TYPE.EITHER

/** The reasons of the form's type. Loading them also presets whether the goods were received. */
export function useReasons(form: ApplyForm, orderNo: () => string) {
  const state = reactive({
    all: [] as AftersaleReason[],
    isLoading: false,
    hasFailed: false,
    isLocked: false,
  })
  const offered = computed(() => state.all.filter((reason) => fits(reason, form.receiveType)))

  async function load() {
    if (!form.type) return
    // A run that is no longer the newest returns after its await without touching isLoading or the
    // list, which then belong to the later run.
    const isNewest = newestRun(state, 'load')
    const saleType = reasonTypeOf(form.type.value, form.type.rejectExtendType)
    const { receiveType: before } = form
    state.all = []
    state.isLoading = true
    const all = await getReasonList({ orderNo: orderNo(), saleType }).catch(() => undefined)
    if (!isNewest()) return
    state.isLoading = false
    state.hasFailed = !all
    if (!all) return void $toast('获取售后原因失败了')

    const { RECEIVED, NOT_RECEIVED } = RECEIVE_TYPE
    state.all = all
    // Reasons typed 1 and 2 preset RECEIVED but leave the choice open; 1 alone also locks it; 0
    // and 1 preset NOT_RECEIVED. An empty list counts as locked, since every is true for it.
    state.isLocked = all.every(({ receiveType }) => receiveType === RECEIVED)
    // A late answer must not undo what the user has chosen meanwhile.
    if (state.isLocked || form.receiveType === before)
      form.receiveType = all.every((reason) => fits(reason, RECEIVED)) ? RECEIVED : NOT_RECEIVED
    if (!offered.value.length) void $toast('暂无此类型的售后原因')
  }

  return reactive({
    offered,
    load,
    all: computed(() => state.all),
    isLoading: computed(() => state.isLoading),
    hasFailed: computed(() => state.hasFailed),
    isLocked: computed(() => state.isLocked),
  })
}
