/*
 * Holds the user's share templates and carries out choosing and deleting them. The back end's list
 * decides which one is in use, except while a choice is pending. Both actions reload the list, and
 * then pass the template now in use to updateChannel so that the pages' default share follows.
 */
import { computed, reactive, ref, shallowRef } from 'vue'
import { $toast } from '@/framework/utils/common'
import { showModal } from '@/kit/feedback'
import { sleep } from '@/kit/timers'
import { applySetting, deleteSetting, getShareSettingList } from '@/service/user/share-setting'
import { SHARE_TEMPLATE_STATE } from '@/service/user/user'
import type { ShareSetting } from '@/service/user/user'
import { afterRefusal } from '@/utils/after-refusal'
import { ignoreFailure } from '@/utils/ignore-failure'
import { newestRun } from '@/utils/newest-run'
import { updateChannel } from '../components/update-channel'

const { IN_USE, REJECTED } = SHARE_TEMPLATE_STATE
const SWITCH_INTERVAL = 1000

/** The default template has no id. */
const idOf = ({ id }: ShareSetting) => id || 0

/** The user's share templates, and which of them is in use. */
export function useTemplates() {
  const list = shallowRef<ShareSetting[]>([])
  const tips = ref('')
  /** Ticked at once, and dropped again if the back end refuses it. */
  const pending = shallowRef<ShareSetting>()
  let isSwitching = false

  // Stays undefined when nothing is in use, which differs from the default template's 0, so no
  // card is ticked by accident.
  const selectedId = computed(() => {
    const selected = pending.value ?? list.value.find(({ state }) => state === IN_USE)
    return selected && idOf(selected)
  })

  const isSelected = (template: ShareSetting) => idOf(template) === selectedId.value

  async function load() {
    const isNewest = newestRun(list, 'load')
    const answer = await getShareSettingList()
    // An older answer must not overwrite the list of a later load.
    if (!isNewest()) return
    list.value = answer.configList ?? []
    tips.value = answer.tips ?? ''
  }

  const reload = () => load().catch(ignoreFailure)

  async function choose(template: ShareSetting) {
    if (template.state === REJECTED) return void $toast('已驳回，请修改后再重试')
    if (isSelected(template) || isSwitching) return
    isSwitching = true
    pending.value = template
    // Started before the request, so the second counts from the tap; a slower request holds the
    // lock until it ends.
    const interval = sleep(SWITCH_INTERVAL)
    try {
      // The reload finishes while the choice is still pending, so the tick doesn't jump back in
      // between. A refusal still throws afterwards and skips updateChannel.
      await applySetting(template).finally(reload)
      updateChannel(template)
      void $toast('修改成功', 'success')
    } finally {
      pending.value = undefined
      void interval.then(() => (isSwitching = false))
    }
  }

  async function remove(template: ShareSetting) {
    const question = { title: '提示', content: '是否确认删除该配置？', confirmText: '删除' }
    if (!(await showModal(question))) return
    // Must be read before the reload replaces the list.
    const wasSelected = isSelected(template)
    await deleteSetting(template).catch(afterRefusal(reload))
    await reload()
    // The default template takes over. If the list has none, the empty object leaves the share as
    // it is.
    if (wasSelected) updateChannel(list.value.find(({ id }) => !id) ?? {})
    void $toast('已删除')
  }

  return reactive({ list, tips, isSelected, load, choose, remove })
}
