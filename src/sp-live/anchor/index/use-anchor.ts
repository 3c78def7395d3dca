/*
 * Loads an anchor's card and coming lives side by side on mount, and lets the user follow the
 * anchor or reserve a live. Both actions send their request first and then read the changed part
 * again, so the state comes from the server instead of being guessed. `newestRun` guards each of
 * the two refs, so that a slow older answer doesn't replace a newer one.
 */
import { onMounted, reactive, ref } from 'vue'
import { $toast } from '@/framework/utils/common'
import { followAnchor, previewLive, queryAnchorDetail, queryAnchorPreview } from '@/service/live'
import type { AnchorDetail, AnchorLive } from '@/service/live'
import { login } from '@/service/user/app'
import { ignoreFailure } from '@/utils/ignore-failure'
import { newestRun } from '@/utils/newest-run'

/** An anchor's card and next lives. Both are read again after the user has changed them. */
export function useAnchor(anchorId: string) {
  const info = ref<Partial<AnchorDetail>>({})
  const previewList = ref<AnchorLive[]>([])
  const hasFailed = ref(false)

  async function loadInfo() {
    const isNewest = newestRun(info, 'anchor')
    const anchor = await queryAnchorDetail(anchorId)
    if (isNewest()) info.value = anchor
  }

  async function loadPreviews() {
    const isNewest = newestRun(previewList, 'lives')
    const lives = await queryAnchorPreview(anchorId)
    if (isNewest()) previewList.value = lives
  }

  /** After a request, whose message counts. */
  const reread = (load: () => Promise<void>) => () => load().catch(ignoreFailure)

  async function load() {
    hasFailed.value = false
    // Without an id nothing is requested. Either failure marks the whole load as failed.
    if (anchorId)
      await Promise.all([loadInfo(), loadPreviews()]).catch(() => (hasFailed.value = true))
  }

  async function toggleFollow() {
    await login()
    const wasFollowing = Boolean(info.value.isFollowAnchor)
    // The card is read again after a refusal too; the refusal then rejects here and skips the
    // success message.
    await followAnchor(anchorId, wasFollowing ? 0 : 1).finally(reread(loadInfo))
    void $toast(wasFollowing ? '取消关注成功' : '关注成功')
  }

  async function reserve(live: AnchorLive) {
    if (live.isReservation) return
    await previewLive(live.id, 1).finally(reread(loadPreviews))
    void $toast('预约成功')
  }

  onMounted(load)

  return reactive({ info, previewList, hasFailed, load, toggleFollow, reserve })
}
