/*
 * Checks the list of pages by reading the links back from its markup, against the app's loaders
 * and the sandbox's accounts.
 */
import { expect, it } from 'vitest'
import { loaders } from '@/app/loaders'
import { accounts } from '../features/account/accounts.ts'
import { createClient } from '../gateway/test-client.ts'
import { showPageList } from './page-list.ts'

const { world } = createClient()
/**
 * The first group is the uid, empty for a guest; the second is the route without its query.
 */
const links = [
  ...String(showPageList(world).body).matchAll(/href="\/(?:\?as=(\d*)(?:&amp;mini=1)?)?#([^?"]+)/g),
]

it('links to every page, and to no other', () => {
  const routes = new Set(links.map(([, , route]) => route))
  expect([...routes].sort(), 'list the page in the feature.ts of its sandbox feature').toEqual(
    Object.keys(loaders).sort(),
  )
})

it('opens pages only as accounts that exist', () => {
  const known = accounts(world).map(({ uid }) => String(uid))
  expect(links.map(([, uid]) => uid).filter((uid) => uid && !known.includes(uid))).toEqual([])
})
