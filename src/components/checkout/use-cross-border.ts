import { reactive } from 'vue'
import { CACHE_COUNTER_HITAO_TIPS } from '@/constants/cache'
import { config } from '@/framework'
import { $cacheTime, $checkCacheTimeGap } from '@/framework/utils/common'
import { getDefault } from '@/service/address'
import type { IdCard } from '@/service/address'
import { crossborder } from '@/service/cart'
import type { ConfirmInfo, CrossBorderNotice } from '@/service/cart'
import { logFailure } from '@/utils/debug-log'
import { newestRun } from '@/utils/newest-run'

const NOTICE_GAP = config.env === 'test' ? 60_000 : 4 * 60 * 60_000

const logged = (failure: unknown) => void logFailure('cross-border: loading failed', failure)

/** The buyer's identity card and the customs notice of an order with cross-border goods. */
export function useCrossBorder() {
  const state = reactive({
    /** Stays set once an answer has held cross-border goods. */
    isHaitao: false,
    infoCard: undefined as IdCard | undefined,
    apply: undefined as CrossBorderNotice | undefined,
    isNoticeOpen: false,
    inspect,
    setCard,
    loadDefaultCard,
    openNoticeIfDue,
  })

  function inspect({ goodsList }: ConfirmInfo) {
    if (goodsList.some(({ isHaitao }) => isHaitao === 1)) {
      state.isHaitao = true
      if (!state.infoCard) void loadDefaultCard()
    }
    for (const channelId of new Set(goodsList.flatMap((goods) => goods.haitaoSource || []))) {
      crossborder({ channelId }).then((notice) => (state.apply = notice ?? undefined), logged)
    }
  }

  function setCard(card?: IdCard) {
    newestRun(state, 'card') // a default that is still loading must not replace this choice
    state.infoCard = card
  }

  async function loadDefaultCard() {
    const isNewest = newestRun(state, 'card')
    const card = await getDefault().catch(logged)
    if (isNewest()) state.infoCard = card ?? undefined
  }

  /** Returns whether the real-name notice has opened. */
  function openNoticeIfDue(): boolean {
    if (state.apply?.isApply !== 1) return false
    if (!$checkCacheTimeGap(CACHE_COUNTER_HITAO_TIPS, NOTICE_GAP)) return false
    $cacheTime(CACHE_COUNTER_HITAO_TIPS)
    state.isNoticeOpen = true
    return true
  }

  return state
}
