/*
 * Covers the system notices page: where a tapped notice leads, how further pages load, and what
 * marking everything as read sends. The answers are canned, so the opened addresses and the sent
 * data are what is judged.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  addresses,
  answer,
  element,
  elements,
  logIn,
  openPage,
  sentData,
  settle,
  tap,
} from '@tests/support'
import { callHook } from '@/kit/pages/hooks'
import SystemPage from '../sys.vue'

beforeEach(() => logIn())

const survey = { eventType: 10, questionMsg: { qaId: 5, questionTitle: '调查', msg: '请参加' } }

test.each([
  [{ eventType: 1, orderMsg: { orderNo: 'Q1' } }, {}, ['/pages/order/detail?orderNo=Q1']],
  [{ eventType: 1 }, {}, []],
  [{ eventType: 5 }, {}, []],
  [survey, { isSubmit: 1, isResult: 0 }, ['/sp-user/user/questionnaire?id=5']],
  [survey, { isSubmit: 1, isResult: 1 }, ['/sp-user/user/questionresult?quesId=5']],
  [survey, { isSubmit: 0 }, ['/sp-user/user/questionresult?quesId=5']],
])('the notice %j with the questionnaire %j opens %j', async (notice, questionnaire, opened) => {
  answer('/message/list', { list: [notice] })
  answer('/questionnaire/getById', questionnaire)
  await openPage(SystemPage)
  await tap(element('.message-card button'))
  // The first address is the notices page itself.
  expect(addresses().slice(1)).toEqual(opened)
})

test('each page of notices comes once, and "全部已读" starts again from the first', async () => {
  answer('/message/list', { list: Array(10).fill({ title: '通知', isRead: 0 }) })
  const page = await openPage(SystemPage)
  callHook(page, 'onReachBottom')
  // This second call arrives while page 2 is still loading and must not request it again: two
  // pages of ten make 20 cards.
  callHook(page, 'onReachBottom')
  await settle()
  expect(elements('.message-card')).toHaveLength(20)
  await tap('全部已读')
  expect(sentData('/read_all')).toEqual([{ type: 'system' }])
  expect(sentData('/message/list')).toMatchObject([{ pageNum: 1 }, { pageNum: 2 }, { pageNum: 1 }])
})
