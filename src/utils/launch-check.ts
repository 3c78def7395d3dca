import { CACHE_COUNTER_CHECK_AFTERSALE, CACHE_COUNTER_PICKUP } from '@/constants/cache'
import { config } from '@/framework/config'
import { store } from '@/framework/store'
import { $cacheTime, $checkCacheTimeGap, $push } from '@/framework/utils/common'
import { showModal } from '@/kit/feedback'
import { queryPickupCount, querySendBackCount } from '@/service/aftersale/reminders'
import { checkLogoff, logoffCheckEnded } from '@/service/user/logoff'
import { debugLog } from './debug-log'
import { newestRun } from './newest-run'
import { once } from './once'
import { checkUpdate, updateCheckEnded } from './update/check-update'

/** The reminder's text, and the page that it leads to. */
type Reminder = { content: string; page: string } | undefined

const aftersaleList = '/pages/order/list?state=80'
const reminderGap = config.env === 'test' ? 60_000 : 4 * 3_600_000

let latestRun: Promise<void> | undefined

/**
 * The checks after a launch or a login. Each waits for the user's answer to the one before, and a
 * failure ends the run.
 */
export const launchCheck = ({ skipUpdate = false } = {}) => (latestRun = runChecks(skipUpdate))

export const firstLaunchCheck = once(launchCheck)

/** Resolves when the checks have no dialog left to show. Starts them if the launch hasn't yet. */
export async function launchChecksEnded() {
  await firstLaunchCheck()
  await latestRun
  await logoffCheckEnded() // a deletion that was just applied for is checked outside of these runs
}

async function runChecks(skipUpdate: boolean) {
  const isNewest = newestRun(launchCheck, 'checks')
  const uid = store.user.myUserId
  const isCurrent = () => Boolean(uid) && store.user.myUserId === uid && isNewest()

  async function remind(cacheKey: string, load: () => Promise<Reminder>) {
    const time = isCurrent() && $checkCacheTimeGap(cacheKey, reminderGap)
    const reminder = time && (await load())
    if (!reminder || !isCurrent()) return
    $cacheTime(cacheKey, time)
    const buttons = { confirmText: '前往查看', cancelText: '暂不处理' }
    const { content } = reminder
    const isWanted = await showModal({ title: '提示', content, ...buttons, unasked: true })
    if (isWanted) void $push(reminder.page)
  }

  try {
    // After a quick login, the launch's version check may still have its dialog to show.
    await (skipUpdate ? updateCheckEnded() : checkUpdate())
    if (isCurrent()) await checkLogoff()
    await remind(CACHE_COUNTER_CHECK_AFTERSALE, sendBackReminder)
    await remind(CACHE_COUNTER_PICKUP, pickupReminder)
  } catch (failure) {
    debugLog('the launch checks have ended early', failure)
  }
}

async function sendBackReminder(): Promise<Reminder> {
  const count = Number(await querySendBackCount())
  if (!count) return
  return {
    content: `您还有${count}个未寄回的售后工单，请按照后台推送地址内的要求和时间寄回，否则超时将会自动关闭售后`,
    page: aftersaleList,
  }
}

async function pickupReminder(): Promise<Reminder> {
  const [pickNo, ...others] = await queryPickupCount()
  if (!pickNo) return
  return {
    content: '您使用的上门取件业务还未支付，请尽快处理以免影响后续的售后哦～',
    page: others.length ? aftersaleList : `/sp-order/pickup/detail?pickNo=${pickNo}`,
  }
}
