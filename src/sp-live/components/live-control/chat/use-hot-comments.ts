/*
 * Merges repeated hot comments into a queue and keeps its head on the banner. `handleSpeakEnd`
 * removes the shown entry and blocks further display; `handleSpeakBegin` lifts the block and shows
 * the next. An end therefore needs a begin or a `clear` after it, or later items only pile up in
 * the queue.
 */
import { nextTick, reactive, ref } from 'vue'
import type { HotComment } from '@/service/live'
import type { ActiveHotComment } from './records'

export type HotComments = ReturnType<typeof useHotComments>

const none = (): ActiveHotComment => ({ text: '', count: 0, isActive: false })

/** The queue of comments that many viewers have sent; the banner shows one at a time. */
export function useHotComments() {
  const speakAtive = ref(none())
  let countSpeakList: HotComment[] = []
  /** False while the banner slides out. */
  let speakCanMove = true

  function showFirst() {
    const [first] = countSpeakList
    if (!first) return
    const { msg: text, count, originCount } = first
    speakAtive.value = { text, count, originCount, isActive: true }
  }

  function handleCountSpeakAdd(items: HotComment[]) {
    for (const item of items) {
      const queued = countSpeakList.find(({ msg }) => msg === item.msg)
      if (queued) queued.count = item.count
      else countSpeakList.push({ ...item })
    }
    if (!speakCanMove) return
    const active = speakAtive.value
    if (!active.isActive) return showFirst()
    const entry = countSpeakList.find(({ msg }) => msg === active.text)
    if (!entry) return
    active.originCount = entry.originCount
    // The shown count doesn't fall: with 8 on the banner, an update to 5 changes the queued entry
    // but leaves 8 in view.
    active.count = Math.max(active.count, entry.count)
  }

  async function handleSpeakBegin() {
    speakCanMove = true
    if (!countSpeakList.length) return
    // Zero gets a tick of its own, so the next comment's count is a change even if it equals the
    // last one.
    speakAtive.value.count = 0
    await nextTick()
    showFirst()
  }

  function handleSpeakEnd() {
    speakCanMove = false
    countSpeakList = countSpeakList.filter(({ msg }) => msg !== speakAtive.value.text)
    speakAtive.value.isActive = false
  }

  function clear() {
    countSpeakList = []
    speakAtive.value = none()
    speakCanMove = true
  }

  return reactive({ speakAtive, handleCountSpeakAdd, handleSpeakBegin, handleSpeakEnd, clear })
}
