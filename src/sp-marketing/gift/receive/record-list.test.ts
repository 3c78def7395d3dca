import { expect, test } from 'vitest'
import { elements, mount } from '@tests/support'
import RecordList from './record-list.vue'

test.each([
  [0, 1],
  [1, 0],
])('the records of a draw with mysterious %i show %i prize pictures', (mysterious, count) => {
  const giftRecords = [{ id: 1, userName: '周周', giftImageUrl: 'https://img.test/prize.png' }]
  const detail = { giftsType: 2, giftsNum: 2, receiveNum: 1, mysterious, giftRecords }
  mount(RecordList, { props: { detail } })
  expect(elements('img[src*="prize.png"]')).toHaveLength(count)
})
