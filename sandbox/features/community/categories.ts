import { columns } from './column-tree.ts'
import type { Post } from './post.ts'

/** The first chip, which shows every post. */
const ALL = '精选'

/** A category's id is its place in this list, from 1. */
const names = [ALL, ...columns.flatMap(({ categories }) => categories ?? [])]

export const categoryChips = (categories: string[]) =>
  [ALL, ...categories].map((cateName) => ({ cateId: names.indexOf(cateName) + 1, cateName }))

export const categoriesAmong = (posts: Post[]) =>
  names.filter((name) => posts.some(({ category }) => category === name))

export const isInCategory = (post: Post, cateId: number) =>
  [ALL, post.category ?? ALL].includes(names[cateId - 1]!)
