/*
 * Checks the area tree through the gateway endpoint instead of importing it, so routing and
 * merging are covered together.
 */
import { expect, it } from 'vitest'
import type { AreaNode } from '@/service/address'
import { createClient } from '../../gateway/test-client.ts'

it('gives every city districts, and each municipality itself as its only city', () => {
  const { data } = createClient().send('POST /pym-common/api/address/city', { level: 3 })
  const provinces = data as AreaNode[]
  const cities = provinces.flatMap(({ children }) => children!)
  // A leftover county-level placeholder city or a city without districts would land in this list;
  // an empty list proves that the merge absorbed both.
  expect(cities.filter(({ name, children }) => name === '县' || !children?.length)).toEqual([])
  const ownCities = provinces.filter(({ children }) => children!.length === 1)
  expect(ownCities.map(({ children }) => children![0]!.name)).toEqual([
    '北京市',
    '天津市',
    '上海市',
    '重庆市',
  ])
})
