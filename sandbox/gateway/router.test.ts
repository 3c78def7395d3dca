/*
 * Checks which route a request finds and which parameters it yields, and that duplicate routes are
 * rejected when the router is built.
 */
import { expect, it } from 'vitest'
import type { Endpoints } from './call.ts'
import { createRouter } from './router.ts'

/**
 * The handler returns its own route, which shows the test which one was found.
 */
const group = (route: string) => ({ [route]: () => route }) as Endpoints

const routes = ['GET /order/:orderNo', 'GET /order/count', 'GET /room/:roomId/goods/:id']
const findRoute = createRouter(routes.map(group))

// An encoded slash stays within its segment, because values are decoded only after the match.
it.each([
  ['GET /order/Q60229000', routes[0], { orderNo: 'Q60229000' }],
  ['GET /order/a%2Fb', routes[0], { orderNo: 'a/b' }],
  ['GET /order/count', routes[1], {}],
  ['GET /room/7/goods/1001', routes[2], { roomId: '7', id: '1001' }],
  ['POST /order/1', undefined, undefined],
  ['GET /order/1/2', undefined, undefined],
  ['GET /order/', undefined, undefined],
])('matches %s to %s', (request, route, params) => {
  const match = findRoute(request)
  expect([match?.handler({} as never), match?.params]).toEqual([route, params])
})

// The second case differs from an existing route only in its parameter's name, which doesn't
// count.
it.each(['GET /order/count', 'GET /order/:id'])('throws on the duplicate %s', (route) => {
  expect(() => createRouter([...routes, route].map(group))).toThrow('duplicate sandbox route')
})
