/*
 * Keeps what the shopper enters for an invoice title and derives the request body from it. Inputs
 * are merged into one record, while a saved or earlier title replaces that record whole. Switching
 * the type leaves the texts alone, and `body` picks out those of the current type, so the others
 * can stay in the form without being sent.
 */
import { computed, reactive, ref } from 'vue'
import { getUserInvoiceList, RISE_TYPE } from '@/service/invoice'
import type { InvoiceAddress, InvoiceInfo, TitleFields } from '@/service/invoice'
import { logFailure } from '@/utils/debug-log'
import { newestRun } from '@/utils/newest-run'
import { moreFields } from '../components/more-content'
import { fieldsOfType } from './title-rules'

/** The title and address of an application. Both title types share one record of texts. */
export function useTitleForm() {
  const riseType = ref<number>()
  const fields = ref<TitleFields>({})
  const address = ref<InvoiceAddress>()
  const earlierTitles = ref<InvoiceInfo[]>([])
  const isMoreSet = ref(false)

  const moreSummary = computed(() => {
    const filled = moreFields.filter(({ name }) => fields.value[name]).length
    return isMoreSet.value || filled ? `共3项，已填${filled}项` : '共3项,已填0项'
  })

  const body = computed<InvoiceInfo>(() => ({
    ...fieldsOfType(fields.value, riseType.value),
    riseType: riseType.value,
    addressId: address.value?.addressId,
  }))

  async function loadEarlierTitles() {
    // Answers may arrive out of order, so an older one must not overwrite the list of a later
    // call.
    const isNewest = newestRun(earlierTitles, 'load')
    const titles = await getUserInvoiceList()
    if (isNewest()) earlierTitles.value = titles.filter(({ riseName }) => riseName)
  }

  function chooseType(type?: number) {
    riseType.value = type
    if (type !== RISE_TYPE.COMPANY) return
    // The list is only a help for filling in, so its failure is logged and the form stays usable.
    loadEarlierTitles().catch((failure) => logFailure('invoice: no earlier titles', failure))
  }

  function change(changes: TitleFields) {
    Object.assign(fields.value, changes)
  }

  function setMore(content: TitleFields) {
    change(content)
    isMoreSet.value = true
  }

  function replaceFields(title: InvoiceInfo) {
    fields.value = fieldsOfType(title, riseType.value)
    isMoreSet.value = riseType.value === RISE_TYPE.COMPANY
  }

  /** A saved title that arrives after the shopper has begun doesn't replace the input. */
  function restore(title: InvoiceInfo) {
    address.value ??= title.addressDto
    if (riseType.value) return
    // The type must be set first, because `replaceFields` picks the fields by the current type.
    chooseType(title.riseType)
    replaceFields(title)
  }

  const actions = { chooseType, change, setMore, replaceFields, restore }
  return reactive({ riseType, fields, address, earlierTitles, moreSummary, body, ...actions })
}

export type TitleForm = ReturnType<typeof useTitleForm>
