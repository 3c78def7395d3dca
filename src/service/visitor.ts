/*
 * Reports home visits and their duration without disturbing the user: failures go to the debug
 * log. The time of the last successful visit report is kept in storage, while the duration reports
 * aren't limited.
 */
import { service } from '@/framework'
import { storage } from '@/kit/storage'
import { debugLog } from '@/utils/debug-log'

const reportKey = 'qov-report-key'
const minInterval = 180_000

let reporting = false

export const requestVisitReport = (data?: { visitTime: number }) =>
  service.postForm<unknown>({
    url: '/pym-user/api/auth/user/visitor/report',
    data,
    isToastError: false,
  })

/** Reports a visit, at most once every three minutes. */
export async function reportHome(): Promise<void> {
  const now = Date.now()
  const last = storage.get(reportKey)
  // The flag covers the time until the answer, when storage doesn't yet hold this visit and a
  // second call would pass the interval check.
  if (reporting || (last && now - Number(last) < minInterval)) return
  reporting = true
  try {
    await requestVisitReport()
    storage.set(reportKey, String(now))
  } catch (failure) {
    debugLog('the visit was not reported', failure)
  } finally {
    reporting = false
  }
}

/** `visitTime` is in whole seconds. */
export async function reportHomeTime(data: { visitTime: number }): Promise<void> {
  await requestVisitReport(data).catch((failure) =>
    debugLog('the visit time was not reported', failure),
  )
}
