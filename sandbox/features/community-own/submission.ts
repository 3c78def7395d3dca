/*
 * Turns a submitted form into post content and decides whether it may be saved. `readContent`
 * applies the limits that hold for drafts and finished posts alike; the caller then runs either
 * `checkDraft` or the stricter `checkComplete` on its result. Each failure throws a refusal, so
 * the first problem found is the one reported.
 */
import type { MaterialSubmitRequest } from '@/service/circle'
import { Refusal } from '../../gateway/call.ts'
import type { World } from '../../world.ts'
import { findProduct } from '../catalogue/products.ts'
import { findColumn } from '../community/column-tree.ts'
import { isVideo } from '../community/post.ts'
import type { PostContent } from '../community/post.ts'
import { findTopic } from '../community/topic-list.ts'

/** An uploaded video's folder tells its length in milliseconds. */
const secondsOf = (url: string) => Number(/\/w\d+h\d+d(\d+)\//.exec(url)?.[1]) / 1000 || undefined

/**
 * The duration comes from the video URL: a folder "/w720h1280d6500/" gives 6.5 seconds, and a URL
 * without one gives undefined. An unknown column becomes null instead of being refused.
 */
export function readContent(world: World, sent: MaterialSubmitRequest): PostContent {
  // Splitting an empty string would yield one empty name, which the next line refuses, so a post
  // without images is handled apart.
  const images = sent.image ? sent.image.split(',') : []
  if (images.length > 15 || images.includes('')) throw new Refusal('图片不正确')
  // `length` counts UTF-16 units, so many emoji use up two or more of the 800.
  if (sent.content.length > 800) throw new Refusal('内容不能超过800字')
  if (sent.goodsId.length > 5 || sent.topicIds.length > 5) throw new Refusal('最多关联5个')
  if (!sent.goodsId.every((id) => findProduct(world, id))) throw new Refusal('商品不存在')
  if (!sent.topicIds.every((id) => findTopic(id))) throw new Refusal('话题不存在')
  return {
    type: sent.classType,
    title: sent.title,
    content: sent.content,
    richText: undefined,
    images,
    videoUrl: sent.videoUrl,
    cover: sent.imageShare ?? '',
    duration: secondsOf(sent.videoUrl),
    allowsDownload: sent.userDown === null ? null : Number(sent.userDown) === 1,
    productIds: sent.goodsId,
    topicIds: sent.topicIds,
    columnId: findColumn(sent.columnId)?.id ?? null,
  }
}

/** A draft needs only something to keep. */
export function checkDraft({ title, content, images, videoUrl }: PostContent) {
  // A title, some text, one image or a video is enough; spaces alone don't count.
  if (!(title + content).trim() && !images.length && !videoUrl)
    throw new Refusal('还没有填写任何内容')
}

export function checkComplete(post: PostContent) {
  if (isVideo(post) ? !post.videoUrl : !post.images.length) {
    throw new Refusal(isVideo(post) ? '请上传视频' : '请至少上传一张图片')
  }
  if (!post.title.trim()) throw new Refusal('请填写标题')
  // A video post may go without text, but still needs its title.
  if (!isVideo(post) && !post.content.trim()) throw new Refusal('请填写内容')
}
