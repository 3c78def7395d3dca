import { POST_TYPE } from '@/service/product'
import type { DetailMaterial } from '@/service/product'

/** A community post with its pictures and videos split into lists. */
export interface CircleMaterial extends Omit<DetailMaterial, 'image' | 'videoUrl'> {
  image: string[]
  videoUrl: string[]
}

const frameAtSecondOne = '?vframe/jpg/offset/1/w/750'

export const isVideoPost = ({ classType }: CircleMaterial) => classType === POST_TYPE.VIDEO

/** A post's cover pictures; for a video, the frame at one second. */
export const coversOf = (post: CircleMaterial): string[] =>
  isVideoPost(post) ? post.videoUrl.map((url) => url + frameAtSecondOne) : post.image
