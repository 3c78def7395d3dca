import { quietFailure } from '@/framework/hooks'
import { $push, $toast } from '@/framework/utils/common'
import { device } from '@/kit/device'
import { storage } from '@/kit/storage'
import { sleep } from '@/kit/timers'
import { getLatestVersion } from '@/service/app-version'
import type { UpgradeInfo } from '@/service/app-version'
import { compareVersions } from './compare-versions'

/** Of a closed dialog. */
interface Outcome {
  /** Resolves with whether the package has been installed. */
  installation?: Promise<boolean>
}

export interface UpdateOffer extends UpgradeInfo {
  /** The dialog calls this when it closes, with the installation that it has started, if any. */
  end(installation?: Promise<boolean>): void
}

const promptDateKey = 'check-update-date'
const promptDelay = 1500

let offer: UpdateOffer | undefined
let openDialog: Promise<Outcome> | undefined
let latestCheck: Promise<unknown> | undefined

/** The dialog takes the update from here, never from its address: any link could supply that. */
export const currentOffer = () => offer

/**
 * Offers a newer version, and resolves when the user has declined it. After an installation it
 * stays pending, because the app is about to be replaced; it rejects when the installation fails.
 */
export async function checkUpdate(isManual = false): Promise<void> {
  const outcome = offerUpdate(isManual)
  latestCheck = outcome.catch(() => {})
  const { installation } = await outcome
  if (!installation) return
  if (await installation) await new Promise(() => {})
  throw quietFailure
}

/** Resolves when the running check, if any, has no dialog left to show. */
export const updateCheckEnded = () => latestCheck

async function offerUpdate(isManual: boolean): Promise<Outcome> {
  const latest = await getLatestVersion(device.os)
  if (compareVersions(latest.version ?? '', device.version) < 1) {
    if (isManual) await $toast('当前已是最新版本')
    return {}
  }
  if (!isManual && !latest.forceUpdate && !takeDailyPrompt()) return {}
  let outcome: Outcome
  do {
    await sleep(promptDelay)
    outcome = await (openDialog ??= showDialog(latest)) // another check may have opened it
  } while (latest.forceUpdate && !outcome.installation) // a relaunch closes even a forced update's
  return outcome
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
    const end: UpdateOffer['end'] = (installation) => {
      offer = openDialog = undefined
      resolve({ installation })
    }
    offer = { ...update, end }
    void $push('/sp-user/upgrade/upgrade-popup').then((hasOpened) => hasOpened || end())
  })
