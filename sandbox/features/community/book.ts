/*
 * Keeps all community posts, public or not, and hands them out sorted, filtered or by id. The
 * lists are new arrays, but the posts in them are the stored objects, so a caller's change to a
 * post takes effect at once.
 */
import { Refusal } from '../../gateway/call.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { unpublishedPosts } from '../community-own/samples.ts'
import { isPublic, noReactions } from './post.ts'
import type { Post, PostContent } from './post.ts'
import { samplePosts } from './samples.ts'

/**
 * Filled from both sample sets, with `lastId` at their highest id.
 */
const book = table('communityPosts', (world) => {
  const posts = [...samplePosts(now(world)), ...unpublishedPosts(now(world))]
  return { posts, lastId: Math.max(...posts.map(({ id }) => id)) }
})

/** Every post in any state, the newest first. */
export const posts = (world: World) => book(world).posts.toSorted((a, b) => b.time - a.time)

export const publicPosts = (world: World) => posts(world).filter(isPublic)

export const postsOf = (world: World, uid: number) =>
  posts(world).filter((post) => post.uid === uid)

/**
 * Finds posts in any state, so callers must check ownership or visibility themselves.
 */
export const findPost = (world: World, id: number | string) =>
  book(world).posts.find((post) => post.id === Number(id))

export function requirePublicPost(world: World, id: number | string): Post {
  const post = findPost(world, id)
  if (!post || !isPublic(post)) throw new Refusal('素材不存在或未通过审核')
  return post
}

/** `state` is a `POST_STATE`. */
export function addPost(world: World, uid: number, content: PostContent, state: number): Post {
  // The counter only grows, so the id of a deleted post isn't given out again.
  const id = ++book(world).lastId
  const post = { ...content, ...noReactions(), id, uid, state, time: now(world) }
  book(world).posts.push(post)
  return post
}

export function removePost(world: World, post: Post) {
  // Compares by identity, so it needs the stored object; a copy would remove nothing.
  book(world).posts = book(world).posts.filter((other) => other !== post)
}
