import { MATERIAL_TYPE } from '@/service/face-to-face'
import type { FaceToFaceMaterial } from '@/service/face-to-face'

const maxPictures = 20

type Material = Pick<FaceToFaceMaterial, 'type' | 'checked'>

export const isVideo = ({ type }: Material) => type === MATERIAL_TYPE.VIDEO

export const selectedOf = <One extends Material>(list: One[]) => list.filter((one) => one.checked)

/** Why a material can't join the selection, which is 20 pictures or one video. Empty if it can. */
export function refusalOf(material: Material, selected: Material[]): string {
  if (material.checked || !selected[0]) return ''
  if (isVideo(selected[0])) return '视频仅支持单个下载'
  if (isVideo(material)) return '请选择其他图片，视频仅支持单个下载'
  return selected.length >= maxPictures ? `你最多只能选择${maxPictures}个图片` : ''
}
