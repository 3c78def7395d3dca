/*
 * Lists the materials in an activity's columns and keeps the back end's record of their download.
 * Outcomes are reported file by file, while progress is read and cleared for one column at a time.
 */
import { service } from '@/framework'
import type {
  ColumnId,
  DownloadProgress,
  DownloadTarget,
  FaceToFaceDownloadItem,
  FaceToFaceMaterial,
} from './records'

const base = '/pym-activity/api/auth'

/** No column ids mean every column. */
export const materialAllList = (data: {
  faceToFaceId: number | string
  columnIds: ColumnId[]
  downLoadStatus?: number
}) =>
  service.postJson<FaceToFaceMaterial[]>({
    url: `${base}/face_to_face/all/material_list`,
    data,
    fallback: [],
  })

/**
 * Takes a batch, so one request can report several files; each item names its own activity and
 * column.
 */
export const recordDownStatus = (data: { faceToFaceDownloadItems: FaceToFaceDownloadItem[] }) =>
  service.postJson<unknown>({ url: `${base}/face_to_face/download`, data })

/**
 * With the empty fallback, the state and the counts can be undefined.
 */
export const downDetail = (data: DownloadTarget & { type?: number }) =>
  service.postForm<DownloadProgress>({ url: `${base}/face_to_face_progress`, data, fallback: {} })

/** Clears the column's record. */
export const cancelDownLoad = (data: DownloadTarget) =>
  service.postForm<unknown>({ url: `${base}/cancel_download`, data })
