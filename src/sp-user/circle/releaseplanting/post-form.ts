/*
 * Converts between a stored post and the form that edits it. `storedFields` unpacks a post into
 * form fields, and `submitRequest` packs the form again, leaving the media part to `mediaOf`.
 * Pictures are a list in the form but one comma-separated text in the post and the request.
 */
import { $formatShareImg } from '@/framework/utils/common'
import { POST_TYPE } from '@/service/circle'
import type { CircleMaterial, MaterialSubmitRequest } from '@/service/circle'
import type { PickedProduct, PickedTopic } from '../components/picker/picks'

export interface PostForm {
  isVideo: boolean
  /** Of the stored post; empty for a new one. */
  id: number | ''
  columnId: number | string | null
  pictures: string[]
  /** At most one each. */
  videos: string[]
  covers: string[]
  title: string
  content: string
  /** Whether others may download the video: 1 or 0, and null until chosen. */
  userDown: number | null
  products: PickedProduct[]
  topics: PickedTopic[]
}

/**
 * A function rather than a constant, so that two forms never share the same arrays.
 */
export const emptyForm = (): PostForm => ({
  isVideo: false,
  id: '',
  columnId: null,
  pictures: [],
  videos: [],
  covers: [],
  title: '',
  content: '',
  userDown: null,
  products: [],
  topics: [],
})

/**
 * Splitting an empty text gives one empty entry, which the filter removes: '' becomes [], and
 * 'a,b' becomes ['a', 'b'].
 */
const addresses = (text?: string | null) => (text ?? '').split(',').filter(Boolean)

/**
 * The caller adds `isVideo`. A picture post gets no cover, since its `imageShare` is derived again
 * from the first picture. `userDown` is tested as text because 0 is a real choice: 0 stays 0,
 * while null or '' becomes null.
 */
export const storedFields = (post: CircleMaterial): Omit<PostForm, 'isVideo'> => ({
  id: post.id,
  columnId: post.columnId ?? null,
  pictures: addresses(post.image),
  videos: post.videoUrl ? [post.videoUrl] : [],
  covers: post.classType === POST_TYPE.VIDEO ? addresses(post.imageShare) : [],
  title: post.title ?? '',
  content: post.content ?? '',
  userDown: String(post.userDown ?? '') ? Number(post.userDown) : null,
  products: post.productInfos ?? [],
  topics: post.topicInfos ?? [],
})

/**
 * Either branch blanks the other kind's media, so a request never carries both. Without pictures,
 * `imageShare` is undefined.
 */
function mediaOf({ isVideo, pictures, videos: [videoUrl = ''], covers: [cover] }: PostForm) {
  if (!isVideo) {
    return {
      classType: POST_TYPE.PICTURES,
      image: pictures.join(','),
      imageShare: pictures[0],
      videoUrl: '',
    }
  }
  // Without a cover a frame of the video is shared, as in
  // `/oss/picture/a.mp4?vframe/jpg/offset/0/w/750`.
  return {
    classType: POST_TYPE.VIDEO,
    image: '',
    imageShare: cover ?? $formatShareImg(videoUrl, true),
    videoUrl,
  }
}

/**
 * For a new post the empty id is sent as it is with a draft, but as undefined when publishing; a
 * stored id such as 7 is sent either way. Picked ids may be text, hence `Number`.
 */
export const submitRequest = (form: PostForm, isDraft: 0 | 1): MaterialSubmitRequest => ({
  ...mediaOf(form),
  isDraft,
  id: isDraft ? form.id : form.id || undefined,
  title: form.title,
  content: form.content,
  userDown: form.userDown,
  columnId: form.columnId,
  goodsId: form.products.map(({ id }) => Number(id)),
  topicIds: form.topics.map(({ id }) => Number(id)),
})

/** Only a stored video post can have content, because the video form has no field for it. */
export const isWorthKeeping = ({ title, content, pictures, isVideo }: PostForm) =>
  !!title && !!content && (isVideo || pictures.length > 0)
