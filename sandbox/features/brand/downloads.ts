/*
 * Keeps track of which brand files a user has saved. The download endpoint stores one status per
 * file, and the progress and list endpoints combine those statuses with the files from
 * `materialsOf`. The records sit in a world table under a key of user, activity and column, and
 * cancelling deletes the record, so progress reads as never begun.
 */
import type {
  cancelDownLoad,
  downDetail,
  DownloadTarget,
  materialAllList,
  recordDownStatus,
} from '@/service/face-to-face'
import { DOWNLOAD_STATE, FILE_STATUS, PROGRESS_TYPE } from '@/service/face-to-face/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import { materialsOf } from './activities.ts'
import { columnIdsOf, describeMaterial, findActivity } from './library.ts'

const { SAVED, FAILED } = FILE_STATUS

/** By "uid/activity/column": the reported status of each file. A record begins with its first report. */
const records = table('brandDownloads', (): Record<string, Record<number, number>> => ({
  '6022/1/12': { 1201: SAVED, 1202: SAVED, 1203: FAILED, 1204: SAVED },
  '6022/1/13': { 1301: SAVED },
}))

/**
 * A target without a column gets a key with an empty last part, such as 6022/1/, so a download of
 * the whole activity is recorded apart from those of its columns.
 */
const keyOf = ({ account }: Call<unknown>, { faceToFaceId, columnId }: DownloadTarget) =>
  `${account.uid}/${faceToFaceId}/${columnId ?? ''}`

/**
 * An unknown activity is refused here, through `findActivity`. Without a column the result covers
 * the whole activity.
 */
const filesOf = ({ faceToFaceId, columnId }: DownloadTarget) =>
  materialsOf(findActivity(faceToFaceId), columnIdsOf(columnId))

export const endpoints: Endpoints = {
  'POST /pym-activity/api/auth/face_to_face_progress'(
    call: Call<DownloadTarget & { type?: string }>,
  ): Answer<typeof downDetail> {
    const { fields, world } = call
    const totalCount = filesOf(fields).length
    const isStart = Number(fields.type) === PROGRESS_TYPE.START
    // A start ignores what was stored before and counts from an empty record, which still passes
    // the check below; the stored record isn't changed.
    const record = isStart ? {} : records(world)[keyOf(call, fields)]
    if (!record) return { isDownload: DOWNLOAD_STATE.NONE }
    // Failed files count as handled: column 12 has four files and four statuses, one of them
    // failed, so it is finished with a success count of 3. Column 13 has one status for four files
    // and is still running.
    const statuses = Object.values(record)
    return {
      isDownload: statuses.length < totalCount ? DOWNLOAD_STATE.RUNNING : DOWNLOAD_STATE.FINISHED,
      totalCount,
      successCount: statuses.filter((status) => status === SAVED).length,
      columnIds: columnIdsOf(fields.columnId),
    }
  },

  'POST /pym-activity/api/auth/face_to_face/all/material_list'(
    call: Call<Parameters<typeof materialAllList>[0]>,
  ): Answer<typeof materialAllList> {
    const { faceToFaceId, columnIds, downLoadStatus } = call.fields
    // The first column id decides; an empty list gives an empty column, which stands for the whole
    // activity.
    const target = { faceToFaceId, columnId: columnIds[0] ?? '' }
    const record = records(call.world)[keyOf(call, target)]
    // Newest first, and files of one batch keep their order. Sorting precedes `describeMaterial`,
    // which drops `updatedAt`. A file without a report gets status 0, and a zero or absent
    // `downLoadStatus` lets every file through.
    return filesOf(target)
      .sort((one, other) => other.updatedAt - one.updatedAt)
      .map((file) => ({ ...describeMaterial(file), downLoadStatus: record?.[file.id] ?? 0 }))
      .filter((file) => !downLoadStatus || file.downLoadStatus === downLoadStatus)
  },

  'POST /pym-activity/api/auth/face_to_face/download'(
    call: Call<Parameters<typeof recordDownStatus>[0]>,
  ): Answer<typeof recordDownStatus> {
    for (const item of call.fields.faceToFaceDownloadItems) {
      // Checked before the record is created, because an empty record would already read as a
      // running download.
      if (!filesOf(item).some(({ id }) => id === item.materialId)) throw new Refusal('素材不存在')
      const record = (records(call.world)[keyOf(call, item)] ??= {})
      // A repeated report replaces the file's status, so the number of statuses can't exceed the
      // number of files.
      record[item.materialId] = item.status
    }
  },

  'POST /pym-activity/api/auth/cancel_download'(
    call: Call<DownloadTarget>,
  ): Answer<typeof cancelDownLoad> {
    delete records(call.world)[keyOf(call, call.fields)]
  },
}
