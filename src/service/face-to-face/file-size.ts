import { service } from '@/framework'
import { MATERIAL_TYPE } from './codes'
import type { FaceToFaceMaterial } from './records'

/** Asks the storage for a file's size in bytes. A failure shows no toast. */
export async function fileSize({ type, materialUrl }: FaceToFaceMaterial): Promise<number> {
  const isVideo = type === MATERIAL_TYPE.VIDEO
  const { href } = new URL(materialUrl.replace('http://', 'https://'), location.href)
  const info = await service.get<{ size?: number; format?: { size?: number | string } }>({
    url: `${href}?${isVideo ? 'avinfo' : 'imageInfo'}`,
    thirdReq: true,
    isToastError: false,
  })
  return Number(isVideo ? info.format!.size : info.size) || 0
}
