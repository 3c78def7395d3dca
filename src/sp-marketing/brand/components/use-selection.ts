/*
 * Keeps track of the ticked materials of a list and saves them together. The selection is derived
 * from the ticks, so `toggle` and `clear` change only the materials, which must be reactive for
 * the count to follow.
 */
import { computed, reactive } from 'vue'
import { $toast } from '@/framework/utils/common'
import { showLoading } from '@/kit/feedback'
import type { FaceToFaceMaterial } from '@/service/face-to-face'
import { endSaves, tellSavedCounts } from '@/utils/save-media'
import { saveMaterial } from './save-material'
import { refusalOf, selectedOf } from './selection'

/** The ticks are kept in the materials, so the library and its previewer see the same ones. */
export function useSelection(list: () => FaceToFaceMaterial[], onSaved: () => void) {
  const selected = computed(() => selectedOf(list()))

  return reactive({
    count: computed(() => selected.value.length),

    // A ticked material is not disabled, so it can be unticked at the limit too.
    isDisabled: (material: FaceToFaceMaterial) => !!refusalOf(material, selected.value),

    toggle(material: FaceToFaceMaterial) {
      const refusal = refusalOf(material, selected.value)
      if (refusal) void $toast(refusal)
      else material.checked = !material.checked
    },

    clear() {
      // Unticking makes the computed value build a new array; the loop goes on over the old one
      // and skips nothing.
      for (const material of selected.value) material.checked = false
    },

    async save() {
      if (!selected.value.length) return void $toast('请选择照片或者视频下载')
      const loading = showLoading('文件提取中')
      // `map` starts the saves together, without waiting for one before the next.
      const result = await endSaves(selected.value.map(saveMaterial))
      onSaved()
      loading.hide()
      tellSavedCounts(result)
    },
  })
}

export type Selection = ReturnType<typeof useSelection>
