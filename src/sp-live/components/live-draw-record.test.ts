/*
 * Drives the draw record list through a refused page, a retry, the end of the list and a change of
 * tab, and checks the rows and the requests sent.
 */
import {
  answer,
  answerOnce,
  element,
  logIn,
  mount,
  refusal,
  sentData,
  settle,
  tap,
  texts,
} from '@tests/support'
import { expect, test } from 'vitest'
import LiveDrawRecord from './live-draw-record.vue'

const rows = (first: number) => Array.from({ length: 10 }, (_, index) => ({ id: first + index }))

async function scrollToEnd() {
  element('.live-sheet-list').dispatchEvent(new Event('scroll'))
  await settle()
}

test('a failed page is asked for again, the last ends the list, and a tab keeps the filter', async () => {
  logIn()
  answer('/lottery/involve', { list: rows(1), pages: 2 })
  mount(LiveDrawRecord, { props: { liveId: '7' } }).view.initData(0, { bizId: 5 })
  await settle()
  answerOnce('/lottery/involve', refusal('繁忙'))
  await scrollToEnd()
  answer('/lottery/involve', { list: rows(11), pages: 2 })
  await tap('出错啦，点击重新加载')
  // Page 2 of 2 is loaded by now, so this scroll must not send a request. An extra one would make
  // the list of four below too long.
  await scrollToEnd()
  expect(texts('.live-record-row')).toHaveLength(20)

  await tap('中奖记录')
  expect(sentData('/lottery/involve')).toMatchObject([
    { pageNum: 1, isWin: '' },
    { pageNum: 2 },
    { pageNum: 2 },
    { pageNum: 1, isWin: true, bizId: 5 },
  ])
})
