import { RISE_TYPE } from '@/service/invoice'
import type { InvoiceInfo, TitleFields } from '@/service/invoice'
import type { InvoiceBatch } from '@/sp-order/components/invoice/urls'

type FieldName = keyof TitleFields

const fieldsByType: Record<number, { required: FieldName[]; optional: FieldName[] }> = {
  [RISE_TYPE.PERSON]: { required: ['realName', 'cardId', 'receiveEmail'], optional: ['remark'] },
  [RISE_TYPE.COMPANY]: {
    required: ['taxNum', 'receiveEmail'],
    optional: ['riseName', 'remark', 'openingBank', 'companyAddress'],
  },
}

/** Only the fields of this type, so that an identity number never goes out with a company title. */
export function fieldsOfType(form: TitleFields, riseType = 0): TitleFields {
  const { required = [], optional = [] } = fieldsByType[riseType] ?? {}
  return Object.fromEntries([...required, ...optional].map((name) => [name, form[name] ?? '']))
}

export const isComplete = (title: InvoiceInfo) =>
  Boolean(title.addressId && fieldsByType[title.riseType ?? 0]?.required.every((key) => title[key]))

/** A damaged link gives a batch without orders, which the back end refuses. */
export function readBatch(text: string): InvoiceBatch {
  try {
    const batch = JSON.parse(text) as InvoiceBatch
    return Array.isArray(batch.orderNos) ? batch : { orderNos: [] }
  } catch {
    return { orderNos: [] }
  }
}
