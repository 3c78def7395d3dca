import { computed, reactive, ref } from 'vue'
import { $toast } from '@/framework/utils/common'
import { useTimer } from '@/kit/timers'
import { estimate, PICK_CHANNEL } from '@/service/pickup'
import type { EstimateBody, PickupFee } from '@/service/pickup'
import { logFailure } from '@/utils/debug-log'
import { newestRun } from '@/utils/newest-run'
import { readDeclaredValue } from './rules'

const TYPING_PAUSE = 500

type Overrides = Partial<Pick<EstimateBody, 'insureAmount' | 'insureAuto'>>

/** The estimated freight of a parcel and its insurance, kept in step with every change. */
export function useEstimate(parcel: () => Omit<EstimateBody, 'insureAmount'>) {
  const fee = ref<PickupFee>()
  const isInsured = ref(false)
  const declaredValue = ref('')
  const timer = useTimer()

  // Both last until they are answered, so that an estimate which replaces another asks the same.
  let needsProposal = false
  let overrides: Overrides = {}

  let isStale = false
  let running: Promise<void> | undefined

  const ask = async (fields: Overrides) =>
    (await estimate({ ...parcel(), insureAmount: declaredValue.value, ...fields }))[0]

  function setInsured(insured: boolean) {
    isInsured.value = insured
    needsProposal = false
    overrides = insured ? { insureAuto: 1 } : {}
    if (!insured) declaredValue.value = ''
  }

  async function load(isNewest: () => boolean): Promise<void> {
    const answer = await ask(needsProposal ? { insureAmount: '', insureAuto: 1 } : overrides)
    if (!isNewest()) return
    fee.value = answer
    if (answer && needsProposal) {
      setInsured(Boolean(answer.insureFlag))
      return load(isNewest)
    }
    if (answer && overrides.insureAuto) declaredValue.value = String(answer.insureAmount ?? '')
    overrides = {}
    isStale = false
  }

  function invalidate() {
    timer.stop()
    isStale = true
    running = undefined
    return newestRun(fee, 'estimate')
  }

  function start() {
    const isNewest = invalidate()
    running = load(isNewest).finally(() => isNewest() && (running = undefined))
    return running
  }

  const refresh = () => void start().catch((failure) => logFailure('estimate failed', failure))

  return reactive({
    fee,
    isInsured,
    declaredValue,
    canInsure: computed(() => !!fee.value && fee.value.pickChannel !== PICK_CHANNEL.SF),

    /** For a new sender or channel, the back end proposes whether to insure, and for how much. */
    restart() {
      fee.value = undefined
      needsProposal = true
      refresh()
    },

    changeGoods() {
      overrides = { insureAmount: '', insureAuto: isInsured.value ? 1 : 0 }
      refresh()
    },

    insure(insured: boolean) {
      setInsured(insured)
      refresh()
    },

    declare(typed: string) {
      const { value, isTooHigh } = readDeclaredValue(typed, parcel().pickChannel)
      if (isTooHigh) void $toast('物品声明价值不能超过3000！')
      declaredValue.value = value
      overrides = {}
      invalidate()
      timer.after(TYPING_PAUSE, refresh)
    },

    /** Resolves once the fee belongs to the current input. A failed estimate is repeated. */
    async whenCurrent() {
      while (isStale) await (running ?? start())
    },
  })
}
