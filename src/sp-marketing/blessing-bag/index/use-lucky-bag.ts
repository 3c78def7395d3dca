import { computed, reactive, ref, shallowRef } from 'vue'
import { globalData } from '@/framework/app'
import { quietFailure } from '@/framework/hooks'
import { BAG_STATUS, getDetail, lotteryLuckyBag, queryPrizePop } from '@/service/blessing-bag'
import type { LuckyBagDetail, LuckyBagPopResult } from '@/service/blessing-bag'
import { getLuckyBagPopup } from '@/service/home'
import { checkLogin, login } from '@/service/user/app'
import { useIsInFront } from '@/utils/in-front'
import { newestRun } from '@/utils/newest-run'

/** A lucky bag, the user's draws in it, and the results that are still to be announced. */
export function useLuckyBag() {
  const isInFront = useIsInFront()
  const luckyBagId = ref('')
  const activeDetail = shallowRef<LuckyBagDetail>()
  const residueLotteryNum = ref(0)
  /** Stays while its popup closes. */
  const popupObj = shallowRef<LuckyBagPopResult>()
  const showAwardPopup = ref(false)

  const canDraw = computed(
    () => activeDetail.value?.status === BAG_STATUS.RUNNING && residueLotteryNum.value > 0,
  )

  /** The home tab takes the first request's answer from `globalData`. */
  async function start() {
    await checkLogin()
    await (globalData.luckyBagConfigPromise ??= getLuckyBagPopup())
    await load()
  }

  async function load() {
    const isNewest = newestRun(activeDetail, 'detail')
    const detail = await getDetail(luckyBagId.value)
    if (!isNewest()) return
    activeDetail.value = detail
    residueLotteryNum.value = Number(detail.residueLotteryNum) || 0
    const result = detail.lotteryPopResults?.at(-1)
    popupObj.value = result ?? popupObj.value
    showAwardPopup.value = Boolean(result)
  }

  async function drawNumber() {
    await login()
    // A new login closes this page, and the number would be drawn unseen.
    if (!isInFront()) throw quietFailure
    const luckyNo = await lotteryLuckyBag(luckyBagId.value)
    residueLotteryNum.value = Math.max(0, residueLotteryNum.value - 1)
    return luckyNo
  }

  /** The reloaded detail brings the next result. */
  async function acknowledge() {
    showAwardPopup.value = false
    await queryPrizePop({ id: luckyBagId.value, resultId: popupObj.value!.id })
    await load()
  }

  return reactive({
    luckyBagId,
    activeDetail,
    residueLotteryNum,
    popupObj,
    showAwardPopup,
    canDraw,
    start,
    load,
    drawNumber,
    acknowledge,
  })
}
