/*
 * Saves a material from its address, as a video or else as an image.
 */
import type { FaceToFaceMaterial } from '@/service/face-to-face'
import { saveMedia } from '@/utils/save-media'
import { isVideo } from './selection'

export const saveMaterial = (material: FaceToFaceMaterial) =>
  saveMedia(material.materialUrl, isVideo(material) ? 'video' : 'image')
