/*
 * Serves the column pages: the tree with its red dots, the tabs, a single column, a navigation
 * entry, and following. What a user has opened or followed is kept in one visit record per user
 * and column. Opening a column stamps its time, and the tree compares that time with the public
 * posts to decide on the dot.
 */
import type {
  likeSecondColumn,
  materialFirstlist,
  materialFirstlistTwo,
  materialSecondColumnNav,
  materialSecondDetail,
  navDetail,
} from '@/service/circle'
import { day } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import { publicPosts } from './book.ts'
import { categoriesAmong, categoryChips } from './categories.ts'
import { columnGroups, columns, findColumn, groupOf, navEntries, scene } from './column-tree.ts'
import type { Column } from './column-tree.ts'

/** A column that a user has never opened is marked while it has a post this young. */
const NEW_FOR = 14 * day

/** By "uid:column id". */
const visits = table(
  'communityColumnVisits',
  (): Record<string, { time?: number; isFollowed?: boolean }> => ({}),
)

/**
 * Creates the record on first use and returns the stored object, so callers can write to it
 * directly.
 */
const visitOf = ({ world, account }: Call, { id }: Column) =>
  (visits(world)[`${account.uid}:${id}`] ??= {})

/** A request without a column gets the first. */
function requireColumn({ fields }: Call): Column {
  // Only a missing id gets the default; an id that matches no column is refused.
  const column = fields.columnId ? findColumn(fields.columnId) : columns[0]
  if (!column) throw new Refusal('栏目不存在')
  return column
}

/**
 * Includes the column itself along with the others in its group.
 */
const tabsAround = (column: Column) =>
  groupOf(column).columns.map(({ id, name }) => ({ columnId: id, columnTitle: name }))

function tree({ world, account, now }: Call) {
  const posts = publicPosts(world)
  const hasNews = ({ id }: Column) => {
    // Reads the table directly, so drawing the tree creates no records. A column that was followed
    // but never opened has no time either and uses the same 14 days: a post 13 days old marks it,
    // one 15 days old doesn't.
    const seen = visits(world)[`${account.uid}:${id}`]?.time ?? now - NEW_FOR
    // Strictly later, so a post dated at the very moment of the visit counts as seen.
    return posts.some((post) => post.columnId === id && post.time > seen)
  }
  // Both list endpoints return this same tree.
  return columnGroups.map((group) => ({
    columnId: group.id,
    columnName: group.name,
    type: 1,
    subColumns: group.columns.map((column) => ({
      columnId: column.id,
      columnName: column.name,
      columnImage: scene(column.card),
      redPoint: hasNews(column),
    })),
  }))
}

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/columns/new_list': (call: Call): Answer<typeof materialFirstlist> =>
    tree(call),

  'POST /pym-moments/api/auth/columns/search_list': (
    call: Call,
  ): Answer<typeof materialFirstlistTwo> => tree(call),

  'POST /pym-moments/api/auth/columns/new_list/column_nav'(
    call: Call,
  ): Answer<typeof materialSecondColumnNav> {
    const column = requireColumn(call)
    return { title: groupOf(column).name, columns: tabsAround(column) }
  },

  'POST /pym-moments/api/auth/columns/new_list/column'(
    call: Call,
  ): Answer<typeof materialSecondDetail> {
    const column = requireColumn(call)
    const visit = visitOf(call, column)
    // Clears the red dot until a newer public post arrives. Fetching the tabs through `column_nav`
    // doesn't count as a visit.
    visit.time = call.now
    return {
      title: column.name,
      image: column.banner && scene(column.banner),
      isLike: Number(Boolean(visit.isFollowed)),
      columns: tabsAround(column),
      categories: column.categories ? categoryChips(column.categories) : [],
      navs: navEntries
        .filter(({ columnId }) => columnId === column.id)
        .map(({ id, name, icon }) => ({ navId: id, navName: name, navIcon: scene(icon) })),
    }
  },

  'POST /pym-moments/api/auth/columns/new_list/nav'({
    world,
    fields,
  }: Call): Answer<typeof navDetail> {
    const entry = navEntries.find(({ id }) => id === Number(fields.navId))
    if (!entry) throw new Refusal('导航不存在')
    // Chips are offered only for categories that these posts use, after the leading "精选", so a
    // chip doesn't lead to an empty list.
    const posts = publicPosts(world).filter(({ navId }) => navId === entry.id)
    return {
      navName: entry.name,
      navIcon: scene(entry.icon),
      categories: categoryChips(categoriesAmong(posts)),
    }
  },

  'POST /pym-moments/api/auth/columns/user/likes'(call: Call): Answer<typeof likeSecondColumn> {
    const visit = visitOf(call, requireColumn(call))
    // A toggle: the first call follows, as the flag is still undefined, and the next one
    // unfollows. The visit time is left alone, so following doesn't clear the dot.
    visit.isFollowed = !visit.isFollowed
  },
}
