import { config, service } from '@/framework'
import { storage } from '@/kit/storage'

/** The `relevanceType` of a popup; any other value is a picture. */
export const POPUP_TYPE = { COUPONS: 2 } as const

export const POPUP_CLOSE_TYPE = { CLOSABLE: 0 } as const

export interface PopupCoupon {
  couponName?: string
  /** How many of it the user gets. */
  num?: number
  discountPrice?: number | string
  thresholdStr?: string
  useEndTimeStr?: string
}

export type PopupAction = 'click' | 'close'

export interface HomePopup {
  id: number
  /** Hours after the last click or close until it may show again; 0 shows it every time. */
  timeInterval: number | string
  /** 2 gives out coupons, anything else is a picture. */
  relevanceType?: number
  image?: string
  /** JSON text of a link. */
  jump?: string
  /** 0: can be closed. */
  closeType?: number
  couponList?: PopupCoupon[]
  copywritingOne?: string
  copywritingTwo?: string
  prompt?: string
}

/** The stored record of a popup that the user has clicked or closed. */
interface PopupRecord extends Pick<HomePopup, 'id' | 'timeInterval'> {
  time?: number
  /** A day on which the popup stays hidden. Only older app versions wrote it. */
  date?: string
}

/** A test build counts ten seconds as an hour, so that testers needn't wait. */
const intervalUnit = () => (config.env === 'test' ? 10_000 : 3_600_000)

/** The popups of the latest response, from any caller. */
let served: HomePopup[] = []

const keyOf = (uid: number) => `qov-popup-${uid}`

function readRecords(uid: number): PopupRecord[] | undefined {
  const text = storage.get(keyOf(uid))
  return text ? JSON.parse(text) : undefined
}

export const requestPopups = (type: 0 | 1, mainOrderNo?: string) =>
  service.postForm<HomePopup[] | null>({
    url: '/pym-moments/api/auth/pop/get',
    isExtra: true,
    data: { terminal: 'QOV', type, mainOrderNo },
    isToastError: false,
  })

/** The popup that is due: type 0 on the home page, 1 after the payment of an order. */
export async function getPopup(
  uid: number,
  type: 0 | 1,
  mainOrderNo?: string,
): Promise<HomePopup | undefined> {
  const answer = await requestPopups(type, mainOrderNo)
  served = answer ?? []
  if (!served.length) storage.remove(keyOf(uid))
  const records = readRecords(uid) ?? []
  const recordOf = (popup: HomePopup) => records.find(({ id }) => id === popup.id)
  return served.find((popup) => isDue(popup, recordOf(popup)))
}

/** "2030-05-01", in the device's time zone. */
function localDay(time: number) {
  const offset = new Date(time).getTimezoneOffset() * 60_000
  return new Date(time - offset).toISOString().slice(0, 10)
}

function isDue(popup: HomePopup, record?: PopupRecord): boolean {
  if (!record) return true
  const now = Date.now()
  if (record.date && record.date === localDay(now)) return false

  const interval = Number(record.timeInterval)
  if (interval !== Number(popup.timeInterval) || interval === 0) return true
  return !!record.time && now - record.time > interval * intervalUnit()
}

export function homePopupAction(
  _check: boolean,
  action: PopupAction,
  { id, timeInterval }: HomePopup,
  uid: number,
) {
  const acted = { id, timeInterval, time: Date.now() }
  const records = readRecords(uid)
  storage.set(keyOf(uid), JSON.stringify(records ? joinRecords(records, acted) : [acted]))
  return service.postForm<unknown>({
    url: `/pym-moments/api/auth/pop/${action}`,
    data: { id },
    isToastError: false,
  })
}

/** Also drops the records of popups that the back end no longer serves. */
const joinRecords = (records: PopupRecord[], acted: Required<Omit<PopupRecord, 'date'>>) =>
  [...records.filter(({ id }) => id !== acted.id), acted]
    .filter(({ id }) => served.some((popup) => popup.id === id))
    .map(({ id, timeInterval, time = acted.time }) => ({ id, timeInterval, time }))
