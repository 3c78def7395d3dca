/*
 * Loads face-to-face activities and their materials, and prepares the materials for a waterfall
 * layout. `materialList` requests a page and then has `measure` look up the dimensions of each
 * file, so it resolves only after the last lookup.
 */
import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { $getQiniuImgInfo } from '@/framework/utils/common'
import { rpxToPx } from '@/kit/rpx'
import type {
  DownloadTarget,
  FaceToFaceActivity,
  FaceToFaceCard,
  FaceToFaceMaterial,
  FaceToFaceTab,
  SizedMaterial,
} from './records'

const base = '/pym-activity/api/auth'
const tileWidth = 344
const tileGap = 22

export interface MaterialRequest extends DownloadTarget {
  pageNum?: number
  pageSize?: number
  type: number | ''
  updateSort: number | ''
}

export const activityFacelist = () =>
  service.postJson<FaceToFaceTab[]>({ url: `${base}/face_to_face/list`, fallback: [] })

export const twoLevelActivityFacelist = (data: {
  relateFaceToFaceId: number | ''
  pk?: number | string
}) =>
  service.postJson<PageResult<FaceToFaceCard> | null>({
    url: `${base}/face_to_face/activity_list`,
    data,
  })

export const detailInfo = (id: number | string) =>
  service.postForm<FaceToFaceActivity>({
    url: `${base}/face_to_face/detail_info`,
    data: { id },
    needsData: true,
  })

export const requestMaterialList = (data: MaterialRequest) =>
  service.postJson<Partial<PageResult<FaceToFaceMaterial>> | null>({
    url: `${base}/face_to_face/material_list`,
    data,
  })

async function measure(material: FaceToFaceMaterial): Promise<SizedMaterial> {
  const media = await $getQiniuImgInfo(material.materialUrl)
  // Scales the file to the tile's width and keeps its proportions: 1000 by 500 becomes 344 by 172.
  const height = (tileWidth * media.height) / media.width
  // `_height` includes the gap, here 172 + 22 = 194 layout units, and is converted to pixels;
  // `_imgSize` stays in layout units.
  return { ...material, _imgSize: { width: tileWidth, height }, _height: rpxToPx(height + tileGap) }
}

/** Measures the files first, so that the waterfall doesn't jump while they load. */
export async function materialList(data: MaterialRequest): Promise<PageResult<SizedMaterial>> {
  const page = await requestMaterialList(data)
  // A null page still gives an empty list, since spreading null adds nothing. `Promise.all` keeps
  // the order of the materials, and one failed measurement rejects the whole page.
  return { ...page, list: await Promise.all((page?.list ?? []).map(measure)) }
}
