import { computed, reactive, ref, shallowRef } from 'vue'
import { findLiveCommentsByTime } from '@/service/live'
import type { LiveId } from '@/service/live'
import type { ChatLine } from '../live-control/chat/records'

const mostLines = 80
const firstLines = 20
const laterLines = 10

/** The stored comments of a live, which grow with the play time. */
export function useSlideComments(liveId: LiveId) {
  const notice = ref('')
  const comments = shallowRef<ChatLine[]>([])
  /** Answers overlap, and may repeat a comment that has already left the list. */
  const seen = new Set<number>()

  const msgList = computed(() => {
    const noticeLine: ChatLine = { avatar: '', type: 'system', nick: '公告', text: notice.value }
    return [...(notice.value ? [noticeLine] : []), ...comments.value].slice(-mostLines)
  })

  async function load(seconds: number) {
    const limit = msgList.value.length < firstLines ? firstLines : laterLines
    const time = Math.floor(seconds)
    const stored = await findLiveCommentsByTime({ limit, liveId, ...(time > 0 && { time }) })
    const lines = stored
      .filter(({ seq }) => !seen.has(seq) && seen.add(seq))
      .map(({ seq, ...comment }) => ({ ...comment, sequence: seq }))
    if (lines.length) comments.value = [...comments.value, ...lines].slice(-mostLines)
  }

  return reactive({ notice, msgList, load })
}
