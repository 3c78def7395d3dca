import type { DetailMaterial } from '@/service/product'

/** What the community has posted, its pictures and videos in lists. */
export interface CircleMaterial extends Omit<DetailMaterial, 'image' | 'videoUrl'> {
  image: string[]
  videoUrl: string[]
}

const frameAtSecondOne = '?vframe/jpg/offset/1/w/750'

export const isVideoPost = ({ classType }: CircleMaterial) => classType === 2

/** What the pictures of a post show; of a video the frame at its first second. */
export const coversOf = (post: CircleMaterial): string[] =>
  isVideoPost(post) ? post.videoUrl.map((url) => url + frameAtSecondOne) : post.image
