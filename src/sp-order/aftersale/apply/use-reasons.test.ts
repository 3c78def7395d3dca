/*
 * Checks which receive type a load leaves in the form, with the reason request mocked.
 */
import { expect, it, vi } from 'vitest'
import { getReasonList } from '@/service/aftersale'
import type { ApplyForm } from './rules'
import { useReasons } from './use-reasons'

// The module's other exports stay real, because only the request is replaced.
vi.mock('@/service/aftersale', async (original) => ({
  ...(await original()),
  getReasonList: vi.fn(),
}))

it.each([
  { name: 'presets the answer', receiveTypes: [0, 1], chosen: undefined, expected: 0 },
  { name: 'keeps an answer given meanwhile', receiveTypes: [0, 1], chosen: 1, expected: 1 },
  { name: 'replaces an answer that no reason fits', receiveTypes: [1], chosen: 0, expected: 1 },
])('loading the reasons $name', async ({ receiveTypes, chosen, expected }) => {
  vi.mocked(getReasonList).mockResolvedValue(
    receiveTypes.map((receiveType) => ({ reason: '做工问题', receiveType })),
  )
  const type = { name: '仅退款', label: '仅退款', value: 5, icon: 5 }
  const form: ApplyForm = { type, isQuality: 0, piclist: [], videoList: [] }
  const loading = useReasons(form, () => 'Q1').load()
  // By now load has run up to its await, so this choice falls between its reading of the old value
  // and the answer.
  form.receiveType = chosen
  await loading
  expect(form.receiveType).toBe(expected)
})
