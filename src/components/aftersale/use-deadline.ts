/*
 * Turns an after-sale request into a text of the time it has left. The request's state picks the
 * deadline, the count-down runs towards it, and one of two texts is filled: a rounded phrase while
 * the request is new, otherwise an exact counter.
 */
import dayjs from 'dayjs'
import 'dayjs/locale/zh-cn'
import relativeTime from 'dayjs/plugin/relativeTime'
import { computed, reactive } from 'vue'
import { useCountDown } from '@/components/common/use-count-down'
import { AFTERSALE_INIT, AFTERSALE_PAY_PLATFORM } from '@/constants/order'
import { isReturningType } from '@/service/aftersale'
import type { AftersaleAnswer } from '@/service/aftersale'

dayjs.extend(relativeTime)

const SECOND = 1000

/**
 * Undefined in every other state, which leaves both texts empty.
 */
function deadlineOf({ state, type, overTime, backOverTime }: AftersaleAnswer) {
  if (state === AFTERSALE_INIT) return overTime
  if (state === AFTERSALE_PAY_PLATFORM && isReturningType(type)) return backOverTime
}

/** The time left for the merchant to answer a request, or for the buyer to send the goods back. */
export function useDeadline(getRequest: () => AftersaleAnswer) {
  const endTime = computed(() => deadlineOf(getRequest()))
  const isNew = computed(() => getRequest().state === AFTERSALE_INIT)
  const countDown = useCountDown(() => (endTime.value ? { endTime: endTime.value } : undefined))

  const timeStr = computed(() => {
    const { gap } = countDown.remaining
    // In the last second the phrase would still speak of a few seconds, so it is blanked.
    if (!endTime.value || !isNew.value || gap < SECOND) return ''
    // Reads the gap as a moment after the epoch and compares it with 0; `true` drops the suffix.
    // 7,200,000 ms gives "2 小时".
    return dayjs(gap).locale('zh-cn').from(0, true)
  })

  const sendbackCounter = computed(() => {
    if (!endTime.value || isNew.value) return ''
    const { day, hour, minute, second } = countDown.remaining
    // Days and hours are left out at zero. `Number` is needed for the hour because a padded '00'
    // is truthy.
    return `${day ? `${day}天` : ''}${Number(hour) ? `${hour}小时` : ''}${minute}分钟${second}秒`
  })

  return reactive({ timeStr, sendbackCounter })
}
