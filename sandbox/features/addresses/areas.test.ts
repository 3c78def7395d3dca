import { expect, it } from 'vitest'
import type { AreaNode } from '@/service/address'
import { startApp } from '../../gateway/test-app.ts'

it('knows districts everywhere, and has no city of a name that is none', () => {
  const { data } = startApp().send('POST /pym-common/api/address/city', { level: 3 })
  const provinces = data as AreaNode[]
  const cities = provinces.flatMap(({ children }) => children!)
  expect(cities.filter(({ name, children }) => name === '县' || !children?.length)).toEqual([])
  const ownCities = provinces.filter(({ children }) => children!.length === 1)
  expect(ownCities.map(({ children }) => children![0]!.name)).toEqual([
    '北京市',
    '天津市',
    '上海市',
    '重庆市',
  ])
})
