import { answer, fill, holdAnswer, openPage, sentData, tap, texts } from '@tests/support'
import { expect, test } from 'vitest'
import IntegralStore from '../integral-store.vue'

test('the list follows the groups when they arrive, and keeps a keyword until it is cleared', async () => {
  const lastQuery = () => sentData('/points_goods/list').at(-1)
  answer('/points_goods/list', { list: [] })
  const release = holdAnswer('/exchange/group/list')
  await openPage(IntegralStore, '/sp-marketing/integral/integral-store')
  await release([
    { id: 1, title: '隐藏', isShow: 0 },
    { id: 2, title: '精选', isShow: 1 },
    { id: 3, title: '居家', isShow: 1 },
  ])
  expect(texts('[role=tab]')).toEqual(['精选', '居家'])
  expect(lastQuery()).toMatchObject({ groupId: 2 })

  await fill({ 请输入关键字: '杯' })
  await tap('搜索')
  await tap('居家')
  expect(lastQuery()).toMatchObject({ groupId: 3, keyword: '杯' })
  await fill({ 请输入关键字: ' ' })
  expect(lastQuery()).toMatchObject({ groupId: 3, keyword: '' })
})
