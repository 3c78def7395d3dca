import { nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import { getAreaByLevel } from '@/service/address'
import type { AreaNode } from '@/service/address'
import AreaSelector from './area-selector.vue'
import { showControl } from './test-control'

vi.mock('@/service/address')

const area = (id: number, ...children: AreaNode[]): AreaNode => ({ id, name: `A${id}`, children })
const areas = [
  area(1, area(11, area(111), area(112)), area(12, area(121))),
  area(2, area(21, area(211)), area(22, area(221), area(222))),
]

async function open(props: object) {
  const shown = showControl(AreaSelector, { props })
  await (shown.control as InstanceType<typeof AreaSelector>).show()
  await nextTick()
  await nextTick()
  return {
    ...shown,
    async choose(name: string) {
      const options = [...shown.root.querySelectorAll<HTMLElement>('li')]
      options.find(({ textContent }) => textContent === name)!.click()
      await nextTick()
      await nextTick()
    },
    async confirm() {
      await shown.tap('确定')
      await nextTick()
      const [, selection] = shown.told[0]!
      return Object.entries(selection as object).map(([level, { id }]) => [level, id])
    },
  }
}

const known = (province: number | string, city: number, district: number) => ({
  default: { province: { id: province }, city: { id: city }, area: { id: district } },
})

test.each([
  ['nothing known', {}, [], [1, 11, 111]],
  ['all known', known('2', 22, 222), [], [2, 22, 222]],
  ['a city of elsewhere', known(2, 12, 221), [], [2, 21, 211]],
  ['another province', known(1, 12, 121), ['A2'], [2, 21, 211]],
  ['another city', known(2, 22, 222), ['A21'], [2, 21, 211]],
  ['no districts', { hideArea: true }, ['A2', 'A22'], [2, 22]],
])('%s', async (_name, props, choices, ids) => {
  vi.mocked(getAreaByLevel).mockResolvedValue(areas)
  const { choose, confirm } = await open(props)
  for (const choice of choices) await choose(choice)
  const levels = ['province', 'city', 'area']
  expect(await confirm()).toEqual(ids.map((id, index) => [levels[index], id]))
})

test('without the areas it stays closed', async () => {
  vi.mocked(getAreaByLevel).mockResolvedValue(undefined)
  const { root } = await open({})
  expect(root.textContent).toBe('')
})
