/*
 * Keeps the library's filters, layout, loaded page and selection together, and derives the request
 * parameters from them. A selection is either single picks, held by `selection`, or the whole
 * column, held by `checkAll`; toggling the latter drops the picks. Picks are saved by `selection`
 * itself, whereas a whole column is handed to the download list page.
 */
import { computed, reactive, ref, shallowRef } from 'vue'
import type { PageResult } from '@/framework/page-result'
import { $push } from '@/framework/utils/common'
import { downDetail, DOWNLOAD_STATE, MATERIAL_TYPE } from '@/service/face-to-face'
import type { ColumnId, FaceToFaceActivity, SizedMaterial } from '@/service/face-to-face'
import { useIsInFront } from '@/utils/in-front'
import { isColumnBusy } from '../components/download-runs'
import { downloadListUrl } from '../components/urls'
import { useSelection } from '../components/use-selection'
import type { LibraryView } from './view'

/** What the library shows, and the user's selection in it. */
export function useLibrary() {
  const page = ref<PageResult<SizedMaterial>>()
  const list = computed(() => page.value?.list ?? [])
  // `endSelection` is hoisted, but it uses `selection` and `state`, which are not initialised yet,
  // so it may only be called later.
  const selection = useSelection(() => list.value, endSelection)
  const isInFront = useIsInFront()
  const state = reactive({
    id: '',
    activity: shallowRef<FaceToFaceActivity>(),
    columnId: '' as ColumnId,
    /** A `MATERIAL_TYPE`, or 0 for all. */
    type: 0,
    view: shallowRef<LibraryView>({ layout: 'waterfall', sort: '' }),
    isSelecting: false,
    checkAll: false,
    isMenuOpen: false,
    asksToRestart: false,
  })
  // A function, so that each call sees the current ids.
  const target = () => ({ faceToFaceId: state.id, columnId: state.columnId })

  function endSelection() {
    selection.clear()
    Object.assign(state, { isSelecting: false, checkAll: false, isMenuOpen: false })
  }

  // The ids survive `endSelection`, so the address still names the column.
  function openDownloads(isDown: 0 | 1) {
    endSelection()
    void $push(downloadListUrl({ ...target(), backImage: state.activity?.backImage ?? '', isDown }))
  }

  async function saveColumn() {
    // A busy column opens its list with 0, without asking for the record.
    if (isColumnBusy(target())) return openDownloads(0)
    const { isDownload } = await downDetail(target())
    if (!state.checkAll || !isInFront()) return // the user has ended the selection or left
    // A column already downloaded needs the user's consent first; any other status opens the list
    // with 1.
    if (isDownload === DOWNLOAD_STATE.FINISHED) state.asksToRestart = true
    else openDownloads(1)
  }

  // Type 0 goes into `params` as an empty string. With `checkAll` the count is the page's `total`,
  // which may exceed the number of items loaded.
  return reactive({
    state,
    page,
    list,
    selection,
    params: computed(() => ({
      ...target(),
      type: state.type || ('' as const),
      updateSort: state.view.sort,
    })),
    offersAll: computed(() => state.type === MATERIAL_TYPE.PICTURE),
    count: computed(() => (state.checkAll ? (page.value?.total ?? 0) : selection.count)),
    endSelection,
    openDownloads,
    save: () => (state.checkAll ? saveColumn() : selection.save()),

    startSelection() {
      Object.assign(state, { isSelecting: true, isMenuOpen: false })
    },

    toggleAll() {
      selection.clear()
      state.checkAll = !state.checkAll
    },
  })
}
