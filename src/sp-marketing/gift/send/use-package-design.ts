import { computed, reactive, ref } from 'vue'
import { DEFAULT_SHARE_TEXT } from '@/components/gift/share'
import { blessingsList, getShareDes, giftsBoxs } from '@/service/give-gifts'
import type { GiftBlessing, GiftBox } from '@/service/give-gifts'
import { newestRun } from '@/utils/newest-run'

/** The box, the blessing and the share text that the giver chooses for a package. */
export function usePackageDesign() {
  const canCustomize = ref(true)
  const boxes = ref<GiftBox[]>([])
  const boxId = ref<number>()
  const blessings = ref<GiftBlessing[]>([])
  /** The box that the blessings belong to. */
  let blessingsBoxId: number | undefined
  const blessingIndex = ref(0)
  const ownBlessing = ref('')
  const shareText = ref(DEFAULT_SHARE_TEXT)

  const blessing = computed(() => blessings.value[blessingIndex.value])

  async function chooseBox(id: number) {
    const isNewest = newestRun(boxes, 'blessings')
    boxId.value = id
    const answer = await blessingsList(id)
    if (!isNewest()) return
    blessings.value = answer
    blessingsBoxId = id
    blessingIndex.value = 0
    if (canCustomize.value) ownBlessing.value ||= blessing.value?.blessings ?? ''
  }

  return reactive({
    canCustomize,
    boxes,
    boxId,
    boxImage: computed(() => boxes.value.find(({ id }) => id === boxId.value)?.imageUrl ?? ''),
    blessing,
    ownBlessing,
    shareText,
    chooseBox,

    async loadBoxes() {
      boxes.value = await giftsBoxs()
      const id = boxId.value ?? boxes.value[0]?.id
      if (id !== undefined) await chooseBox(id)
    },

    /** A late answer leaves alone what the giver has typed meanwhile. */
    async loadShareText(giveGiftsNo: string) {
      const saved = await getShareDes(giveGiftsNo)
      if (saved && shareText.value === DEFAULT_SHARE_TEXT) shareText.value = saved
    },

    /** Resolves once the blessings are those of the chosen box, and asks again if they aren't. */
    async completeBlessings() {
      while (boxId.value !== blessingsBoxId) await chooseBox(boxId.value!)
    },

    nextBlessing() {
      if (!blessings.value.length) return
      blessingIndex.value = (blessingIndex.value + 1) % blessings.value.length
      if (canCustomize.value) ownBlessing.value = blessing.value!.blessings
    },
  })
}
