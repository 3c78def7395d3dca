import { answer, field, fill, holdAnswer, logIn, networkError, openPage } from '@tests/support'
import { sentData, tap, toast } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { topPage } from '@/kit/pages/stack'
import { readShareData } from '@/utils/wx-share/share-data'
import Send from '../send.vue'

const namedTitle = '一二三四五六七...挑选了一份礼物送给你，快收下这份心意'

const open = () => openPage(Send, '/sp-marketing/gift/send?giveGiftsNo=G1')

const cardTitle = () => readShareData(topPage()!).miniTitle

beforeEach(() => {
  logIn({ userName: '一二三四五六七八九' })
  answer('/is_customize', true)
  answer('/box/list', [{ id: 1 }, { id: 2 }])
  answer('/blessings/list/v2', [
    { id: 10, blessings: '万事胜意' },
    { id: 11, blessings: '岁岁欢愉' },
  ])
  answer('/my/give/gifts/detail', {})
  answer('/text/review', true)
})

test.each([
  ['passes', true, '收下吧', '收下吧'],
  ['is refused', false, '', namedTitle],
  ['cannot be reviewed', networkError, '', namedTitle],
])('sending waits for the review of a text that %s', async (_case, verdict, saved, title) => {
  await open()
  await fill({ 请输入分享文案: '收下吧' })
  const release = holdAnswer('/text/review')
  await tap('立即送礼')
  expect(sentData('/gifts/settings')).toEqual([])
  await release(verdict)
  expect(sentData('/gifts/settings')).toMatchObject([{ customizeShare: saved }])
  expect(cardTitle()).toBe(title)
})

test('another box keeps the written blessing, and an empty blessing is not sent', async () => {
  await open()
  await tap('换一换')
  answer('/blessings/list/v2', [{ id: 20, blessings: '生日快乐' }])
  await tap('主题2')
  expect(field('请输入祝福语').value).toBe('岁岁欢愉')
  await fill({ 请输入祝福语: '' })
  await tap('立即送礼')
  expect([toast(), sentData('/gifts/settings')]).toEqual(['请输入祝福语', []])
})

test('the blessing belongs to the box, however slow its blessings are', async () => {
  await open()
  holdAnswer('/blessings/list/v2')
  await tap('主题2')
  answer('/blessings/list/v2', [{ id: 20, blessings: '生日快乐' }])
  await tap('立即送礼')
  expect(sentData('/gifts/settings')).toMatchObject([{ boxId: 2, blessingsId: 20 }])
})

test('a giver who may not write texts sends only the ready-made blessing', async () => {
  answer('/is_customize', false)
  await open()
  await tap('换一换')
  await tap('立即送礼')
  expect(sentData('/gifts/settings')).toEqual([{ giveGiftsNo: 'G1', boxId: 1, blessingsId: 11 }])
  expect([sentData('/text/review'), cardTitle()]).toEqual([[], namedTitle])
})
