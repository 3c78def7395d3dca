import { reactive, ref } from 'vue'
import { $toast } from '@/framework/utils/common'
import { push } from '@/kit/pages/stack'
import { useTimer } from '@/kit/timers'
import { searchUser } from '@/service/give-gifts'
import type { GiftReceiver } from '@/service/give-gifts'
import { storeNamedReceivers } from '../components/named-receivers'
import { exceedsLimit } from './rules'
import type { Line } from './rules'

const LIMIT_CHECK_MS = 100
const SWITCH_OFF_MS = 500

/** How many friends get a share, and which ones when they are named. */
export function useReceivers(getLines: () => Line[]) {
  const count = ref(1)
  const areNamed = ref(false)
  const named = ref<GiftReceiver[]>([])
  const limitTimer = useTimer()
  const switchTimer = useTimer()

  function name(users: GiftReceiver[]) {
    named.value = users
    count.value = users.length || 1
  }

  function choose() {
    switchTimer.stop()
    storeNamedReceivers(named.value)
    void push('/sp-marketing/gift/select')
  }

  function switchNaming(isOn: boolean) {
    limitTimer.stop()
    areNamed.value = isOn
    count.value = (isOn && named.value.length) || 1
    if (isOn) choose()
  }

  return reactive({
    count,
    areNamed,
    named,
    name,
    choose,
    switchNaming,

    async nameByIds(uids: string[]) {
      const users = await searchUser({ uids })
      if (!users.length) return
      areNamed.value = true
      name(users)
    },

    setCount(wanted: number) {
      count.value = wanted
      limitTimer.after(LIMIT_CHECK_MS, () => {
        let allowed = wanted
        while (allowed > 1 && exceedsLimit(getLines(), allowed)) allowed--
        if (allowed === wanted) return
        count.value = allowed
        void $toast('部分商品不足或限购，请重新选择商品')
      })
    },

    /** Waits a moment, because the chooser hands its list over only after going back. */
    switchOffIfNobodyIsNamed() {
      switchTimer.after(SWITCH_OFF_MS, () => {
        if (areNamed.value && !named.value.length) switchNaming(false)
      })
    },
  })
}
