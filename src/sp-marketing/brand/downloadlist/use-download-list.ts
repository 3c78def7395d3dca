/*
 * Joins the back end's record of a column's download with the run going on in this app into one
 * reactive object for the page. Reading takes the record first and the files second, because
 * without a column in the target the file request needs the record's column ids. Two watchers keep
 * the record fresh: one reads it again when a run ends, the other when a cancel settles.
 */
import { computed, onScopeDispose, reactive, ref, shallowRef, watch } from 'vue'
import {
  cancelDownLoad,
  downDetail,
  DOWNLOAD_STATE,
  FILE_STATUS,
  materialAllList,
  PROGRESS_TYPE,
} from '@/service/face-to-face'
import type { DownloadProgress, DownloadTarget, FaceToFaceMaterial } from '@/service/face-to-face'
import { ignoreFailure } from '@/utils/ignore-failure'
import { newestRun } from '@/utils/newest-run'
import { cancelOf, isColumnBusy, runOf, saveAndReport, startRun } from '../components/download-runs'
import type { DownloadRun } from '../components/download-runs'
import { percentageOf } from './percentage'

/** A column's download record, and the run that this app has going for it. */
export function useDownloadList(target: () => DownloadTarget) {
  const progress = shallowRef<DownloadProgress>({})
  const picList = ref<FaceToFaceMaterial[]>([])
  /** A `FILE_STATUS`, or 0 for all files. */
  const tab = ref(0)
  const retries = ref(0)
  const run = computed(() => runOf(target()))
  /** Kept after its end, so that the bar stays where it stopped. */
  const lastRun = shallowRef<DownloadRun>()
  let isOpen = true
  onScopeDispose(() => (isOpen = false))

  // With a column in the target the recorded ids are ignored. Status 0 is sent as undefined, so it
  // sets no filter.
  function requestFiles(recordedColumns: DownloadProgress['columnIds'], status = 0) {
    const { faceToFaceId, columnId } = target()
    const columnIds = columnId ? [columnId] : (recordedColumns ?? [])
    return materialAllList({ faceToFaceId, columnIds, downLoadStatus: status || undefined })
  }

  async function listFiles() {
    // Quick tab changes can leave several requests under way; an answer that a later one has
    // overtaken must not fill the list.
    const isNewest = newestRun(picList, 'files')
    const files = await requestFiles(progress.value.columnIds, tab.value)
    if (isNewest()) picList.value = files
  }

  async function read() {
    // A cancel or a retry may settle after the scope is disposed, and then nothing needs to be
    // requested.
    if (!isOpen) return
    const isNewest = newestRun(progress, 'progress')
    const answer = await downDetail({ ...target(), type: PROGRESS_TYPE.READ })
    if (!isNewest()) return
    progress.value = answer
    await listFiles()
  }

  // Handed to `startRun`. It returns `picList.value`, the reactive list, rather than the plain
  // answer, so a change made to one of these files shows on the page.
  async function prepareRun() {
    const answer = await downDetail({ ...target(), type: PROGRESS_TYPE.START })
    await cancelDownLoad(target())
    // Passes no status, so the run gets the files of every status, whatever tab is open.
    picList.value = await requestFiles([])
    // The status comes after the spread so that it wins over the one in the answer.
    progress.value = { ...answer, isDownload: DOWNLOAD_STATE.RUNNING }
    return picList.value
  }

  watch(
    run,
    (started, ended) => {
      // Runs at once too, which picks up a run that was going before the page opened. A run that
      // ends without a total triggers no reading.
      if (started) lastRun.value = started
      else if (ended?.total) read().catch(ignoreFailure)
    },
    { immediate: true },
  )

  // `finally` reads the record whether the cancel succeeded or failed.
  watch(
    () => cancelOf(target()),
    (cleared) => cleared?.finally(read).catch(ignoreFailure),
    { immediate: true },
  )

  // The run's `savedIds` cover files whose listed status is older than their saving.
  const isSaved = ({ id, downLoadStatus }: FaceToFaceMaterial) =>
    downLoadStatus === FILE_STATUS.SAVED || !!lastRun.value?.savedIds.has(id)

  /** The record appears only with the first report; until then the run speaks for it. */
  const downStatus = computed(() =>
    run.value?.total ? DOWNLOAD_STATE.RUNNING : (progress.value.isDownload ?? DOWNLOAD_STATE.NONE),
  )
  // A missing or zero total in the record falls back to the run's.
  const totalCount = computed(() => Number(progress.value.totalCount) || (run.value?.total ?? 0))

  // Without any run in this app the percentage is 100; with 3 of 8 files finished it is 38.
  return reactive({
    picList,
    tab,
    downStatus,
    totalCount,
    successCount: computed(() => progress.value.successCount ?? 0),
    curDownCount: computed(() => lastRun.value?.finished ?? 0),
    percentage: computed(() =>
      lastRun.value ? percentageOf(lastRun.value.finished, totalCount.value) : 100,
    ),
    isSaving: computed(() => !!run.value?.total || retries.value > 0),
    isSaved,

    // A busy column gets no second run; its record is read instead.
    open: (startsRun: boolean) =>
      startsRun && !isColumnBusy(target()) ? startRun(target(), prepareRun) : read(),

    // The tab changes before the request because `listFiles` reads it. After a failure it goes
    // back only if the user hasn't chosen yet another tab meanwhile.
    async changeTab(status: number) {
      const before = tab.value
      tab.value = status
      try {
        await listFiles()
      } catch (failure) {
        if (tab.value === status) tab.value = before // its files are still listed
        throw failure
      }
    },

    async retry(material: FaceToFaceMaterial) {
      // A counter instead of a flag, so that with two retries under way the end of one doesn't
      // clear `isSaving`.
      retries.value++
      const { isSaved, reported } = await saveAndReport(target(), material)
      // Marks the file at once, while the record is read only after the report has settled.
      if (isSaved) material.downLoadStatus = FILE_STATUS.SAVED
      await reported
      retries.value--
      await read()
    },
  })
}

export type DownloadList = ReturnType<typeof useDownloadList>
