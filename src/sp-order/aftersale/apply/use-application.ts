/*
 * Holds the state of one after-sale application and the operations that change it. load fills the
 * order, lines, address and form; after that the page edits through the returned methods, which
 * also mark the application as changed. ticked, samples and canSubmit are computed from that state
 * and follow it. The form object is shared with useReasons, so it is updated in place and never
 * replaced.
 */
import { computed, reactive, toRefs } from 'vue'
import type { ApplyQuery } from '@/components/aftersale/urls'
import { AFTERSALE_TYPES } from '@/constants/order'
import { $decodeChineseChar, $isVideo } from '@/framework/utils/common'
import type { ReceivedQuery } from '@/kit/pages/address'
import { getAftersaleDetail2 } from '@/service/aftersale'
import type { AftersaleAnswer, AftersaleReceiveAddress } from '@/service/aftersale'
import { getOrderDetail } from '@/service/order'
import type { OrderDetail } from '@/service/order'
import { addressOfOrder } from './address'
import { linesOfRequest, toApplyLine, withoutExchange } from './lines'
import type { ApplyLine } from './lines'
import { isComplete } from './rules'
import type { ApplyForm } from './rules'
import { reasonTypeOf, TYPE } from './types'
import type { AftersaleTypeOption } from './types'
import { useReasons } from './use-reasons'

export type Application = ReturnType<typeof useApplication>

/**
 * The type is matched by icon because a lost parcel and a refusal share the same value and differ
 * just there. The type stays undefined if the line no longer offers it.
 */
function formOfRequest(request: AftersaleAnswer, options: AftersaleTypeOption[] = []): ApplyForm {
  // Splitting an empty text gives one empty entry, which the filter removes so that it does not
  // count as a picture.
  const files = request.certificateImage?.split(',').filter(Boolean) ?? []
  const icon = reasonTypeOf(request.type, request.rejectExtendType)
  return {
    type: options.find((option) => option.icon === icon),
    reason: request.reason ? { reason: request.reason } : undefined,
    isQuality: Number(request.isQuality ?? 0),
    description: request.description,
    refuseType: request.refuseType,
    piclist: files.filter((file) => !$isVideo(file)),
    videoList: files.filter((file) => $isVideo(file)),
  }
}

/** The order, the chosen lines and the form of an after-sale application. */
export function useApplication() {
  const form = reactive<ApplyForm>({ isQuality: 0, piclist: [], videoList: [] })
  const state = reactive({
    order: undefined as OrderDetail | undefined,
    lines: [] as ApplyLine[],
    address: undefined as AftersaleReceiveAddress | undefined,
    /** The request that is being edited. */
    saleNo: '',
    isPreset: false,
    /** An edited request can be sent only after a change. */
    isChanged: false,
  })
  // The order is passed as a getter since it does not exist yet. Calling it before load has set
  // state.order would throw.
  const reasons = useReasons(form, () => state.order!.orderNo)
  const ticked = computed(() => state.lines.filter(({ isTicked }) => isTicked))

  const samples = computed(() => {
    // An edited request brings its reason as text without an id, so isCertificate has to be looked
    // up among the loaded reasons. Once the user picks a reason with an id, the form's own is
    // used.
    const isEdited = state.saleNo && !form.reason?.id
    const reason = isEdited
      ? reasons.all.find(({ reason }) => reason === form.reason?.reason)
      : form.reason
    // NaN stands in for an unknown reason: it equals no ordinary number in the list, so no samples
    // are demanded.
    return (state.order?.needFillList ?? []).filter(({ needFillConditionList }) =>
      needFillConditionList?.includes(reason?.isCertificate ?? NaN),
    )
  })

  const canSubmit = computed(
    () =>
      (state.isChanged || !state.saleNo) &&
      isComplete(form, ticked.value.length, samples.value.length),
  )

  // Three ways in, tried in this order: a preset type from the link, an existing request to edit,
  // or a blank form. A failed request rejects the call and leaves the order unset.
  async function load({
    orderNo = '',
    action,
    reason,
    reApply,
    saleNo,
  }: ReceivedQuery<ApplyQuery>) {
    const order = await getOrderDetail(orderNo, 'aftersale')
    const { products } = order
    if (action) {
      state.isPreset = true
      state.lines = products.map((line) => toApplyLine(line, true))
      form.type = AFTERSALE_TYPES.find(({ value }) => value === Number(action))
      form.reason = reason ? { reason: $decodeChineseChar(reason) } : undefined
    } else if (reApply && saleNo) {
      const request = await getAftersaleDetail2(saleNo)
      state.saleNo = saleNo
      state.lines = linesOfRequest(products, request)
      // The first line's options serve for the whole request, as lines can be combined only if
      // they offer the same types. Assigning directly, not through change, leaves isChanged false,
      // so an untouched request cannot be sent again.
      Object.assign(form, formOfRequest(request, state.lines[0]?.options))
    } else {
      // A sole product is ticked in advance, provided it has open pieces.
      state.lines = products.map((line) => toApplyLine(line, products.length === 1))
    }
    // Must precede reasons.load(), whose getter reads the order number from here.
    state.order = order
    state.address = addressOfOrder(order)
    await reasons.load()
  }

  function change(fields: Partial<ApplyForm>) {
    // Keys given as undefined are copied too, which is how tick and selectType clear a choice.
    Object.assign(form, fields)
    state.isChanged = true
  }

  function changeLine(line: ApplyLine, fields: Partial<ApplyLine>) {
    Object.assign(line, fields)
    state.isChanged = true
  }

  // The outer reactive unwraps the refs, so callers read and write fields without .value while
  // toRefs keeps them tied to state.
  return reactive({
    ...toRefs(state),
    form,
    reasons,
    ticked,
    samples,
    canSubmit,
    load,
    change,
    changeLine,

    /** A type that was chosen for other lines is kept only if this one offers it too. */
    tick(line: ApplyLine, isTicked: boolean) {
      changeLine(line, { isTicked })
      // Compares icons, so a line offering a plain refusal does not keep a lost-parcel choice.
      // Unticking a line never clears the type.
      const isOffered = line.options.some(({ icon }) => icon === form.type?.icon)
      if (isTicked && !isOffered) change({ type: undefined, reason: undefined })
    },

    changeAddress(address: AftersaleReceiveAddress) {
      state.address = address
      state.isChanged = true
    },

    selectType(type: AftersaleTypeOption) {
      // Read before change() sets the type. Switching to a type other than exchange resets the
      // exchange choices, except on the first choice for a single line.
      const isFromFirstList = !form.type && state.lines.length === 1
      if (!isFromFirstList && type.value !== TYPE.EXCHANGE)
        state.lines = state.lines.map(withoutExchange)
      change({ type, reason: undefined })
      // Runs after the new type is in the form and is not awaited, so the reason is already empty
      // while the list loads.
      void reasons.load()
    },

    setReceiveType(receiveType: number) {
      // A preset keeps its reason here; otherwise the user has to choose again after changing the
      // receive type.
      change({ receiveType, reason: state.isPreset ? form.reason : undefined })
    },
  })
}
