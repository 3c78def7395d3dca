/*
 * Loads a check-in campaign with the user's standing and rewards, and derives from them what the
 * page may offer. The caller sets `id` before calling `load`. The loaded state is replaced as a
 * whole, so its parts belong to the same load. The barrage follows last and separately, since the
 * page can do without it.
 */
import { computed, reactive, ref } from 'vue'
import { secondsLeft } from '@/components/campaign/seconds-left'
import { store } from '@/framework/store'
import { date } from '@/framework/utils/date'
import { push } from '@/kit/pages/stack'
import {
  CHECK_IN_STATUS,
  CONDITION_TYPE,
  getBullets,
  getDetail,
  getInfo,
  getReward,
} from '@/service/check-in'
import type { CheckInActivity, CheckInBullet } from '@/service/check-in'
import { newestRun } from '@/utils/newest-run'
import { serverClock } from '@/utils/server-time'
import type { ShareData } from '@/utils/wx-share'
import { offerShare } from '../../components/offer-share'
import { checkInUrl } from '../components/urls'

/**
 * Uses the server's time, so a wrong device clock doesn't shift the day.
 */
const today = () => date(serverClock.time).format('YYYY-MM-DD')
/**
 * A moment less than one second away counts as come.
 */
const hasCome = (time?: string) => secondsLeft(time) < 1

async function loadState(id: string) {
  // Taken before the requests: a load that runs across midnight then counts as outdated instead of
  // passing for the new day.
  const day = today()
  const info = await getInfo(id)
  const activity = await getDetail(id, store.user.myUserId || '')
  const rewards = await getReward(id)
  const isOver = hasCome(activity.endTime)
  // Both flags are fixed at this moment and change only with the next load.
  return { day, info, activity, rewards, isOver, hasBegun: hasCome(activity.clockBeginTime) }
}

function shareOf({ id, title, shareDesc, shareImage }: CheckInActivity): ShareData {
  const path = '/sp-marketing/check-in/index'
  return offerShare({ path, query: { id }, title: shareDesc || title, image: shareImage })
}

/** A check-in campaign with the user's standing in it. */
export function useCampaign(setShareData: (data: ShareData) => unknown) {
  const id = ref('')
  const state = ref<Awaited<ReturnType<typeof loadState>>>()
  const bullets = ref<CheckInBullet[]>([])

  const isRunning = computed(() => state.value?.activity.status === CHECK_IN_STATUS.RUNNING)
  // `isRunning` is true only with a loaded state, which is what makes the `!` hold.
  const isOpen = computed(() => isRunning.value && state.value!.hasBegun)
  const showsConditions = computed(
    () =>
      state.value?.activity.conditionType === CONDITION_TYPE.IN_ADVANCE && !state.value.hasBegun,
  )

  /** The app may stay on this page overnight; yesterday's check-in would then count as today's. */
  const isOutdated = () => Boolean(state.value) && state.value!.day !== today()

  async function load() {
    const isNewest = newestRun(state, 'load')
    const loaded = await loadState(id.value)
    // An overtaken load must touch neither the state nor the share data.
    if (!isNewest()) return
    state.value = loaded
    setShareData(shareOf(loaded.activity))
    // `isRunning` already reflects the state assigned above.
    const hasBarrage = isRunning.value && loaded.activity.clockBarrage === 1
    // A failed request counts as no lines, so it doesn't fail the load. A campaign without a
    // barrage also clears the lines of an earlier load.
    const recent = hasBarrage ? await getBullets(id.value).catch(() => []) : []
    // Checked again, because another load may have begun while the lines were requested.
    if (isNewest()) bullets.value = recent
  }

  // Needs a loaded state; before that, reading the activity throws.
  const open = (page: 'calendar' | 'rewards') => push(checkInUrl(page, state.value!.activity.id))

  return reactive({ id, state, bullets, isOpen, showsConditions, isOutdated, load, open })
}
