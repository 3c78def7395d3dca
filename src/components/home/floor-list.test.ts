/*
 * Checks when the floor list asks for its floors, which floors load goods and when a tapped tab
 * scrolls the page. `show` mounts the list at the loading threshold and returns a function that
 * changes its props, as the surrounding page would while scrolling. Requests are read back by
 * activity id, and scrolling is read from a fake scroller.
 */
import {
  answer,
  answerOnce,
  element,
  holdAnswer,
  loggedEvents,
  mount,
  networkError,
  sent,
  sentData,
  settle,
  tap,
  text,
} from '@tests/support'
import { beforeEach, expect, test, vi } from 'vitest'
import FloorList from './floor-list.vue'
import { defaultStyle } from './home-style'

/**
 * Hoisted because `vi.mock` moves above the imports and its factory needs this object. The -1
 * means that nothing has scrolled yet, since a jump to the top would write 0.
 */
const scroller = vi.hoisted(() => ({ scrollTop: -1 }))
vi.mock('@/kit/pages/scroller', () => ({ pageScroller: () => scroller }))

/**
 * The second activity's id is the floor's plus 100, so a requested id tells both floor and
 * activity: 104 is the second one of floor 4.
 */
const floor = (id: number) => ({
  id,
  floorName: `${id}楼`,
  activityList: [
    { id, name: `${id}楼新品` },
    { id: id + 100, name: `${id}楼热卖` },
  ],
})

const floorOffsetTop = 9000
/**
 * The smallest scroll position that is within two screens of the floors; one pixel less must not
 * load them.
 */
const near = floorOffsetTop - 2 * innerHeight

beforeEach(() => {
  scroller.scrollTop = -1
  answer('floor/list', [0, 1, 2, 3, 4, 5].map(floor))
})

async function show(changes: object = {}) {
  const props = {
    homeStyle: defaultStyle,
    floorOffsetTop,
    navHeight: 50,
    scrollTop: near,
    fixItem: 'activity',
    canLoad: true,
  }
  const list = mount(FloorList, { props: { ...props, ...changes } })
  await settle()
  return async (next: object) => {
    Object.assign(list.props, next)
    await settle()
  }
}

const loadedActivities = () => sentData('goods_list').map(({ seckillId }) => Number(seckillId))

test('the floors are asked for once, within two screens, and only below a slot with goods', async () => {
  const change = await show({ scrollTop: near - 1 })
  await change({ scrollTop: near, canLoad: false })
  expect(sent('floor/list')).toHaveLength(0)
  await change({ canLoad: true })
  await change({ scrollTop: 0 })
  await change({ scrollTop: near })
  expect(sent('floor/list')).toHaveLength(1)
})

// "floor0" is tab 1 and adds floors 0 and 1; "floor4" is tab 5 and adds 3, 4 and 5. Floor 2 is
// jumped over and stays unloaded.
test('goods load for the floor before, at and after the current tab', async () => {
  const change = await show()
  expect(loadedActivities()).toEqual([0])
  await change({ fixItem: 'floor0' })
  await change({ fixItem: 'floor4' })
  expect(text('[aria-selected=true]')).toBe('4楼')
  await tap('4楼热卖')
  expect(loadedActivities()).toEqual([0, 1, 3, 4, 5, 104])
  expect(loggedEvents().at(-1)).toMatchObject({ floorName: '4楼', activityName: '4楼热卖' })
})

test.each([
  ['arrive', []],
  ['fail', networkError],
])('a tapped tab scrolls once its goods %s', async (_, result) => {
  await show({ fixItem: 'floor0' })
  answerOnce('goods_list', [])
  const release = holdAnswer('goods_list')
  await tap(element('[role=tab]:nth-child(6)'))
  // Five seconds without a scroll show that the wait ends with the goods and not after a delay.
  await settle(5000)
  expect(scroller.scrollTop).toBe(-1)
  await release(result)
  // Leaves time for the `sleep(0)` that precedes the scroll in `useFloorTabs`.
  await settle(10)
  expect(scroller.scrollTop).toBeGreaterThan(near)
})

test('a second tap ends the wait of the first', async () => {
  await show({ fixItem: 'floor0' })
  const release = holdAnswer('goods_list')
  await tap(element('[role=tab]:last-child'))
  await tap('今日特卖')
  await release([])
  await settle(10)
  // The flash sale has no floors above it, so its scroll needs no goods. The late answer must not
  // move the page on to the last floor.
  expect(scroller.scrollTop).toBe(0)
})
