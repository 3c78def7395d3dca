/*
 * Turns stored posts into what the app receives. `describePost` joins a post with its author,
 * topics and column and adds the flags for one reader, while `mentionedProducts` looks up the
 * goods for the detail page.
 */
import type { CircleMaterial } from '@/service/circle'
import type { World } from '../../world.ts'
import { products } from '../catalogue/products.ts'
import { offerOf } from '../catalogue/rows.ts'
import { shopTime } from '../../shop-time.ts'
import { authorOf, SHOP_UID } from './authors.ts'
import { findColumn } from './column-tree.ts'
import { countsOf, isVideo } from './post.ts'
import type { Post } from './post.ts'
import { findTopic } from './topic-list.ts'

const SUMMARY_LENGTH = 40

export const displayTime = (time: number) => shopTime(time).slice(0, -3)

export function mentionedProducts(world: World, post: Post) {
  const catalogue = products(world)
  return post.productIds.flatMap((id) => {
    const product = catalogue.find((one) => one.id === id)
    if (!product) return []
    // Asked for at the post's time, not the current one.
    const { thumb, title, price } = offerOf(product, post.time)
    return { id, thumb, title, price }
  })
}

/** A post as the user `uid` sees it in any list. */
export function describePost(world: World, post: Post, uid: number): CircleMaterial {
  // The name and the photo are sent under other keys; the rest of the author's fields pass through
  // unchanged.
  const { name, photo, ...frame } = authorOf(world, post.uid)
  // Every topic id of a post must exist in the topic list, as a missing one would throw here.
  const topics = post.topicIds.map((id) => ({ id, title: findTopic(id)!.title }))
  const column = findColumn(post.columnId)
  // `userDown` has three values: null while the author hasn't chosen, else 0 or 1. Own keys follow
  // the spreads, so the post's `id` and `uid` win over any of the author's.
  return {
    ...countsOf(post),
    ...frame,
    id: post.id,
    uid: post.uid,
    classType: post.type,
    title: post.title,
    content: post.content,
    contentShare: post.content.slice(0, SUMMARY_LENGTH),
    image: post.images.join(','),
    imageShare: post.cover,
    coverImage: isVideo(post) ? post.cover : undefined,
    videoUrl: post.videoUrl,
    videoDuration: post.duration,
    userDown: post.allowsDownload === null ? null : Number(post.allowsDownload),
    fromType: Number(post.uid === SHOP_UID),
    expertName: name,
    expertPhoto: photo,
    topics,
    topicInfos: topics,
    columns: column ? [{ columnId: column.id, columnTitle: column.name }] : [],
    isSelf: post.uid === uid,
    isLike: Number(post.likedBy.includes(uid)),
    isCollect: Number(post.collectedBy.includes(uid)),
    isWant: Number(post.wantedBy.includes(uid)),
    isComment: Number(!post.isClosedToComments),
    updateTime: displayTime(post.time),
    releaseTime: displayTime(post.time),
  }
}
