/*
 * Mounts the area selector over a small tree, taps names and the confirm button, and checks the
 * ids in the first event. An id spells its path: 221 is the first district of city 22 in province
 * 2.
 */
import { expect, test } from 'vitest'
import type { AreaNode } from '@/service/address'
import { answer, mount, refusal, settle, tap } from '@tests/support'
import AreaSelector from './area-selector.vue'

const area = (id: number, ...children: AreaNode[]): AreaNode => ({ id, name: `A${id}`, children })
const areas = [
  area(1, area(11, area(111), area(112)), area(12, area(121))),
  area(2, area(21, area(211)), area(22, area(221), area(222))),
]

async function open(props: object) {
  const selector = mount(AreaSelector, { props })
  await selector.view.show()
  await settle()
  return selector
}

const known = (province: number | string, city: number, district: number) => ({
  default: { province: { id: province }, city: { id: city }, area: { id: district } },
})

// Runs first, because areas that have loaded once stay cached.
test('stays closed when the areas fail to load', async () => {
  answer('/address/city', refusal())
  const { root } = await open({})
  expect(root.textContent).toBe('')
})

// Columns are the name, the props, the names tapped before confirming, and the expected ids. An
// unknown level falls back to the first entry, and so do those below it: city 12 isn't in province
// 2, so 21 and 211 are chosen although 221 exists there.
test.each([
  ['nothing known', {}, [], [1, 11, 111]],
  ['all known', known('2', 22, 222), [], [2, 22, 222]],
  ['a city of another province', known(2, 12, 221), [], [2, 21, 211]],
  ['another province', known(1, 12, 121), ['A2'], [2, 21, 211]],
  ['another city', known(2, 22, 222), ['A21'], [2, 21, 211]],
  ['no districts', { hideArea: true }, ['A2', 'A22'], [2, 22]],
])('%s', async (_name, props, choices, ids) => {
  answer('/address/city', areas)
  const { emitted } = await open(props)
  for (const choice of choices) await tap(choice)
  await tap('确定')
  const [, selection] = emitted[0]!
  // Keeps the order of the keys, so without districts an extra `area` entry would fail.
  const chosen = Object.entries(selection as object).map(([level, { id }]) => [level, id])
  const levels = ['province', 'city', 'area']
  expect(chosen).toEqual(ids.map((id, index) => [levels[index], id]))
})
