export interface FaceToFaceTab {
  id: number
  title: string
}

export interface FaceToFaceCard {
  id: number
  backImage: string
  redPoint?: boolean
}

/** Empty for all columns of an activity. */
export type ColumnId = number | string

export interface FaceToFaceColumn {
  id: ColumnId
  title: string
  backImage?: string
}

export interface FaceToFaceActivity {
  title: string
  subTitle?: string
  startTime?: string
  activityDay?: number
  imageNum?: number
  videoNum?: number
  backImage?: string
  shareImage?: string
  /** The storage's processing command for the pictures on screen, without the "?". */
  imageConfig?: string
  columnList?: FaceToFaceColumn[]
}

export interface FaceToFaceMaterial {
  id: number
  /** A `MATERIAL_TYPE`. */
  type: number
  materialUrl: string
  updateDayStr?: string
  updateMinuteStr?: string
  /** A `FILE_STATUS`; only in the download list. */
  downLoadStatus?: number
  downloadEnable?: boolean
  /** Set by the app: the user has selected it. */
  checked?: boolean
}

export interface SizedMaterial extends FaceToFaceMaterial {
  /** The waterfall's tile, in layout units. */
  _imgSize: { width: number; height: number }
  /** The tile with the gap below it, in pixels. */
  _height: number
}

/** A column of an activity: what a download is recorded for. */
export interface DownloadTarget {
  faceToFaceId: number | string
  columnId: ColumnId
}

export interface DownloadProgress {
  /** A `DOWNLOAD_STATE`. */
  isDownload?: number
  totalCount?: number
  successCount?: number
  columnIds?: ColumnId[]
}

export interface FaceToFaceDownloadItem extends DownloadTarget {
  materialId: number
  /** A `FILE_STATUS`. */
  status: number
}
