/*
 * Joins the page tables of all packages into the one list of routes.
 */
import type { RouteRecord } from '@/kit/pages/route'
import { usual } from './kinds'
import { mainPages } from './pages'
import { livePages } from './sp-live'
import { marketingPages } from './sp-marketing'
import { orderPages } from './sp-order'
import { userPages } from './sp-user'

/**
 * The spread order becomes the list order, so the entry page, first in `mainPages`, is
 * `routes[0]`.
 */
const table = { ...mainPages, ...livePages, ...marketingPages, ...userPages, ...orderPages }

/**
 * A bare string is a title: '订单列表' becomes the usual window with that title.
 */
export const routes: RouteRecord[] = Object.entries(table).map(([path, page]) => ({
  path,
  ...(typeof page === 'string' ? usual(page) : page),
}))
