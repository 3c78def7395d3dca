/*
 * Offers the topics a writer can attach to a post, by class and by title. The join count adds the
 * topic's fixed number to the writers who have public posts on it.
 */
import type { GetCategory, SelectCategory } from '@/service/circle'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { publicPosts } from '../community/book.ts'
import { scene } from '../community/column-tree.ts'
import { topicClasses, topics } from '../community/topic-list.ts'

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/topic/class': (): Answer<typeof GetCategory> => topicClasses,

  'POST /pym-moments/api/auth/topic/top'({ world, fields }: Call): Answer<typeof SelectCategory> {
    // A set of uids, so someone with three posts on the topic counts once.
    const writersOf = (id: number) =>
      new Set(publicPosts(world).flatMap(({ uid, topicIds }) => (topicIds.includes(id) ? uid : [])))
    const list = topics
      .filter(({ classId }) => classId === Number(fields.classId))
      .filter(({ title }) => title.includes(fields.title ?? ''))
      .map(({ id, title, scene: photo, joined }) => ({
        id,
        title,
        logo: scene(photo),
        joinCount: joined + writersOf(id).size,
      }))
    return { list }
  },
}
