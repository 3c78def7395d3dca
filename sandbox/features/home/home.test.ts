/*
 * Tests the home page through the same requests that the app sends: flash-sale slots, reminders,
 * floors, prompts and links. Each test starts its own client with startHome and, where an answer
 * depends on the user, logs in first and then switches to a second account. The slot test moves
 * the world's clock instead of waiting.
 */
import { existsSync } from 'node:fs'
import { expect, it } from 'vitest'
import { initialSlot } from '@/pages/index/index/home/slots'
import type { InteractiveMenuGroup, SeckillTag } from '@/service/home'
import type { ProductAnswer, SeckillGoods } from '@/service/product'
import { minute } from '../../durations.ts'
import { createClient } from '../../gateway/test-client.ts'
import { answerWeb } from '../../web/index.ts'
import { moveClock } from '../../world.ts'

const marketing = '/pym-marketing/api'

function startHome() {
  const app = createClient()
  const read = <Data>(route: string, fields?: object) => app.send(route, fields).data as Data
  return {
    ...app,
    read,
    tags: () => read<{ tags: SeckillTag[] }>(`GET ${marketing}/home/seckill/tags`).tags,
    // An empty selectType reads the id as a slot. The floors test passes 'other' to read
    // activities.
    goods: (seckillId: number, selectType = '') =>
      read<SeckillGoods[]>(`GET ${marketing}/transform/home/seckill/goods_list`, {
        seckillId,
        selectType,
      }),
  }
}

it('opens on the running flash sale, and starts the next one by the clock', () => {
  const { tags, goods, world } = startHome()
  const [running, soon, later] = tags()
  // The tags carry shop time without an offset, so +08:00 is added to make the result independent
  // of the machine's time zone.
  const startsIn = ({ startTime }: SeckillTag) => Date.parse(`${startTime}+08:00`) - Date.now()
  // A set of statuses with one member proves that all goods of the slot agree.
  const states = (tag: SeckillTag) => new Set(goods(tag.id).map(({ status }) => status))

  expect([running!.status, soon!.status, later!.status]).toEqual([30, 20, 20])
  // Thirty minutes ahead the running slot must still be the one that the page opens on.
  expect(initialSlot(tags(), Date.now() + 30 * minute)).toBe(0)
  expect(startsIn(later!)).toBeGreaterThan(60 * minute)
  expect([running!, soon!].map(states)).toEqual([new Set([30]), new Set([20])])

  // One minute past the start avoids testing the exact boundary.
  moveClock(world, startsIn(soon!) + minute)
  expect(tags()[1]!.status).toBe(30)
  expect(states(soon!)).toEqual(new Set([30]))
})

it('reminds each user of the goods that they have chosen', () => {
  const { send, logIn, tags, goods, read } = startHome()
  const soon = tags()[1]!.id
  const goodsId = goods(soon)[1]!.id
  // The list adds an id where the flag is set, and the detail adds its own 0 or 1. So [goodsId, 1]
  // means that both agree on a reminder, and [0] that neither has one.
  const reminded = () => [
    ...goods(soon).flatMap(({ id, isRemind }) => (isRemind ? id : [])),
    read<ProductAnswer>(`GET ${marketing}/transform/seckill_goods/detail`, { goodsId }).isRemind,
  ]
  logIn()
  send(`POST ${marketing}/auth/seckill_goods/remind`, { goodsId })
  expect(reminded()).toEqual([goodsId, 1])
  logIn('10000006022')
  expect(reminded()).toEqual([0])
})

it('has goods on every floor', () => {
  const { read, goods } = startHome()
  const floors = read<{ activityList: { id: number; name: string }[] }[]>(
    `GET ${marketing}/floor/list`,
  )
  for (const { id, name } of floors.flatMap(({ activityList }) => activityList)) {
    expect(goods(id, 'other').length, name).toBeGreaterThan(1)
  }
})

it('shows a prompt until the user has clicked it', () => {
  const { read, logIn } = startHome()
  const menus = `GET ${marketing}/transform/interactive_center`
  const prompts = () =>
    read<InteractiveMenuGroup[]>(`${menus}/home`)
      .flatMap(({ menuList }) => menuList)
      .flatMap(({ msgPromptId }) => msgPromptId ?? [])
  logIn()
  const [first, ...others] = prompts()
  read(`${menus}/menu_click`, { msgPromptId: first })
  expect(prompts()).toEqual(others)
  // The click belongs to the first user, so a second one must still see every prompt.
  logIn('10000006022')
  expect(prompts()).toEqual([first, ...others])
})

it.each([
  ['GET /pym-common/api/terminal/app_start_page'],
  [`GET ${marketing}/transform/home/v2/config`],
  [`GET ${marketing}/transform/home/user/banner/list`],
  [`GET ${marketing}/transform/interactive_center/home`],
  ['POST /pym-moments/api/auth/pop/get'],
])('%s links only to pages that exist', (route) => {
  const { read, logIn, world } = startHome()
  logIn()
  const links: { key: string; value: { route?: string; url?: string } }[] = []
  // The replacer is used to walk the answer, and the resulting string is dropped. The type '0'
  // asks the popup endpoint for the home page's popup.
  JSON.stringify(read(route, { type: '0' }), (name, value) => {
    // The style is a JSON string inside the answer. Returning it parsed makes the walk go into it,
    // so the jump of the notice is found too.
    if (name === 'styleJson') return JSON.parse(value)
    if (name === 'jump') links.push(JSON.parse(value))
    return value
  })
  // Without this, an answer with no links would pass the loop below unchecked.
  expect(links).not.toHaveLength(0)
  for (const { value } of links) {
    // The base is needed because a route is a bare path, which URL can't parse alone.
    const { pathname } = new URL(decodeURIComponent(value.url ?? value.route!), 'http://shop')
    if (value.route) {
      expect(existsSync(`src${pathname}.vue`), pathname).toBe(true)
    } else {
      // The site's prefix is removed because answerWeb takes a path.
      const path = pathname.replace(import.meta.env.VITE_WEB_SITE, '')
      const page = answerWeb(world, { method: 'GET', path, query: '', headers: {}, body: '' })
      expect(page.body, path).not.toContain('敬请期待')
    }
  }
})
