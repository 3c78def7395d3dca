import { shallowReactive } from 'vue'
import { store } from '@/framework/store'
import { sleep } from '@/kit/timers'
import { cancelDownLoad, FILE_STATUS, recordDownStatus } from '@/service/face-to-face'
import type { DownloadTarget, FaceToFaceMaterial } from '@/service/face-to-face'
import { ignoreFailure } from '@/utils/ignore-failure'
import { saveMaterial } from './save-material'

export interface DownloadRun {
  /** The files that were saved or have failed. */
  finished: number
  total: number
  savedIds: Set<number>
  isStopped: boolean
  /** Resolves when the last report has been answered. */
  ended: Promise<void>
}

const cancelDelay = 6000

/** Runs and cancels outlive their page, so they are kept here, by user and column. */
const runs = shallowReactive(new Map<string, DownloadRun>())
const cancels = shallowReactive(new Map<string, Promise<unknown>>())

const keyOf = ({ faceToFaceId, columnId }: DownloadTarget) =>
  `${store.user.myUserId}/${faceToFaceId}/${columnId}`

export const runOf = (target: DownloadTarget) => runs.get(keyOf(target))

export const cancelOf = (target: DownloadTarget) => cancels.get(keyOf(target))

/** A pending cancel counts too: it would clear the record of a new run. */
export const isColumnBusy = (target: DownloadTarget) => !!(runOf(target) ?? cancelOf(target))

/** Saves one file and sends its report, whose answer is `reported`. Never rejects. */
export async function saveAndReport(target: DownloadTarget, material: FaceToFaceMaterial) {
  const key = keyOf(target)
  const status = await saveMaterial(material).then(
    () => FILE_STATUS.SAVED,
    () => FILE_STATUS.FAILED,
  )
  const faceToFaceDownloadItems = [{ ...target, materialId: material.id, status }]
  const isSameUser = key === keyOf(target)
  return {
    isSaved: status === FILE_STATUS.SAVED,
    reported: isSameUser && recordDownStatus({ faceToFaceDownloadItems }).catch(ignoreFailure),
  }
}

async function saveInTurn(run: DownloadRun, target: DownloadTarget, files: FaceToFaceMaterial[]) {
  const reports = []
  run.total = files.length
  for (const file of files) {
    if (runOf(target) !== run) break // the user has changed
    const { isSaved, reported } = await saveAndReport(target, file)
    reports.push(reported)
    run.finished++
    if (isSaved && run.isStopped) break
    if (isSaved) run.savedIds.add(file.id)
  }
  await Promise.all(reports)
}

/** Downloads the files that `prepare` lists. Settles as `prepare` does; the run goes on. */
export function startRun(target: DownloadTarget, prepare: () => Promise<FaceToFaceMaterial[]>) {
  const key = keyOf(target)
  const prepared = prepare()
  const run: DownloadRun = shallowReactive({
    finished: 0,
    total: 0,
    savedIds: shallowReactive(new Set<number>()),
    isStopped: false,
    ended: prepared
      .then((files) => saveInTurn(run, target, files), ignoreFailure)
      .finally(() => runs.delete(key)),
  })
  runs.set(key, run)
  return prepared
}

/** Clears the record only once the run has ended too: a late report would bring it back. */
export function cancelRun(target: DownloadTarget) {
  const key = keyOf(target)
  if (cancels.has(key)) return
  const run = runs.get(key)
  if (run) run.isStopped = true
  const cleared = Promise.all([sleep(cancelDelay), run?.ended])
    .then(() => key === keyOf(target) && cancelDownLoad(target))
    .finally(() => cancels.delete(key))
  cleared.catch(ignoreFailure)
  cancels.set(key, cleared)
}
