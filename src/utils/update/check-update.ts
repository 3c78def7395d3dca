import { $push, $toast } from '@/framework/utils/common'
import { device } from '@/kit/device'
import { storage } from '@/kit/storage'
import { sleep } from '@/kit/timers'
import { getLatestVersion } from '@/service/app-version'
import type { UpgradeInfo } from '@/service/app-version'
import { compareVersions } from './compare-versions'

type Outcome = 'closed' | 'installing'

export interface UpdateOffer extends UpgradeInfo {
  /** The dialog calls this when it closes. */
  end(outcome: Outcome): void
}

const promptDateKey = 'check-update-date'
const promptDelay = 1500

let offer: UpdateOffer | undefined
let latestCheck: Promise<unknown> | undefined

/** The dialog takes the update from here, never from its address: any link could supply that. */
export const currentOffer = () => offer

/**
 * Offers a newer version, and resolves when the user has declined it. Once an installation has
 * started it stays pending, because the app is about to be replaced.
 */
export async function checkUpdate(isManual = false): Promise<void> {
  const outcome = offerUpdate(isManual)
  latestCheck = outcome.catch(() => {})
  if ((await outcome) === 'installing') await new Promise(() => {})
}

/** Resolves when the running check, if any, has no dialog left to show. */
export const updateCheckEnded = () => latestCheck

async function offerUpdate(isManual: boolean): Promise<Outcome | undefined> {
  const latest = await getLatestVersion(device.os)
  if (compareVersions(latest.version ?? '', device.version) < 1) {
    if (isManual) await $toast('当前已是最新版本')
    return
  }
  if (!isManual && !latest.forceUpdate && !takeDailyPrompt()) return
  do {
    await sleep(promptDelay)
    if (offer) return // another check has opened the dialog
    if ((await showDialog(latest)) === 'installing') return 'installing'
  } while (latest.forceUpdate) // a relaunch closes even a forced update's dialog
}

/** True for the first call of the phone's calendar day. */
function takeDailyPrompt() {
  const now = new Date()
  const today = [now.getFullYear(), now.getMonth() + 1, now.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-')
  if (storage.get(promptDateKey) === today) return false
  storage.set(promptDateKey, today)
  return true
}

const showDialog = (update: UpgradeInfo) =>
  new Promise<Outcome>((resolve) => {
    const end: UpdateOffer['end'] = (outcome) => {
      offer = undefined
      resolve(outcome)
    }
    offer = { ...update, end }
    void $push('/sp-user/upgrade/upgrade-popup').then((hasOpened) => hasOpened || end('closed'))
  })
