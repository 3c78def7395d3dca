/*
 * Builds the sample posts from posts.csv, one per line. Each line is split into fields, its media
 * names become picture or video addresses, and its age and counters are computed from the id and
 * the likes. Details and comments from sample-details.ts are added last.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { POST_STATE, POST_TYPE } from '@/service/circle/codes'
import { hour, minute } from '../../durations.ts'
import { picture } from '../../pictures.ts'
import { measureVideo } from '../../video.ts'
import { scene } from './column-tree.ts'
import { noReactions } from './post.ts'
import type { Post } from './post.ts'
import { sampleComments, sampleDetails } from './sample-details.ts'

/**
 * Dropping empty parts makes an empty field an empty list; otherwise `numbers` would turn it into
 * [0].
 */
const words = (text = '') => text.split(' ').filter(Boolean)
const numbers = (text?: string) => words(text).map(Number)

/** "+name" is a product photo, any other name a lifestyle photo. */
const photo = (name: string) =>
  name.startsWith('+') ? picture(`goods/${name.slice(1)}.webp`) : scene(name)

function readMedia(names: string) {
  // A field is either one video file or a list of picture names separated by spaces. A video's
  // cover is the .webp of the same name.
  if (!names.endsWith('.mp4')) {
    const images = words(names).map(photo)
    return { type: POST_TYPE.PICTURES, images, videoUrl: '', cover: images[0]! }
  }
  const file = join(import.meta.dirname, '../../pictures/picture/video', names)
  return {
    type: POST_TYPE.VIDEO,
    images: [],
    videoUrl: picture(`video/${names}`),
    cover: picture(`video/${names.replace('.mp4', '.webp')}`),
    duration: Number(measureVideo(readFileSync(file)).duration),
  }
}

function readPost(line: string, now: number): Post {
  // Quoting isn't understood, so no field may contain an ASCII comma.
  const [number, uid, column, category, nav, topics, goods, likes, media, title, content] =
    line.split(',')
  const id = Number(number)
  // Each id is 9 h 17 min older than the one before: post 1 is 9 h 17 min old, post 10 is 92 h 50
  // min.
  const time = now - id * (9 * hour + 17 * minute)
  // With 214 likes this gives 57 collects, 14 shares and 25 downloads.
  const part = (share: number) => Math.floor(Number(likes) * share)
  return {
    ...noReactions(),
    ...readMedia(media!),
    id,
    uid: Number(uid),
    state: POST_STATE.APPROVED,
    time,
    title: title!.replaceAll('|', '\n'),
    content: content!.replaceAll('|', '\n'),
    columnId: Number(column),
    category: category || undefined,
    navId: Number(nav) || undefined,
    topicIds: numbers(topics),
    productIds: numbers(goods),
    allowsDownload: true,
    otherLikes: Number(likes),
    otherCollects: part(0.27),
    shares: part(0.07),
    downloads: part(0.12),
    comments: (sampleComments[id] ?? []).map((comment, index) => ({
      ...comment,
      id: id * 100 + index,
      time: time + (index + 1) * 37 * minute,
    })),
    ...sampleDetails()[id],
  }
}

/** In posts.csv, "|" is a line break. The higher a post's id, the older it is. */
export function samplePosts(now: number): Post[] {
  const text = readFileSync(join(import.meta.dirname, 'posts.csv'), 'utf8')
  // Trimming keeps a final line break from becoming a post, and the slice drops the header line.
  return text
    .trim()
    .split('\n')
    .slice(1)
    .map((line) => readPost(line, now))
}
