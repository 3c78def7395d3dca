/*
 * Covers the share template editor: saving a template passed in the address, shortening its texts
 * and refusing an incomplete one. What reaches the save request is the measure in each case.
 */
import {
  answer,
  fill,
  logIn,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  toasts,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import Edit from '../edit.vue'

const template = {
  id: 3,
  shareTitle: '清单',
  shareContent: '放心挑',
  shareImage: 'a.png',
  state: 0,
}
const address = `/sp-user/share/edit?setting=${encodeURIComponent(JSON.stringify(template))}`

beforeEach(() => logIn())

// The defaults only supply extras, so a refusal or an empty answer must leave the given template
// editable and unchanged.
test.each([[refusal('系统繁忙')], [null]])(
  'edits the template it was given when the defaults come as %j',
  async (detail) => {
    answer('/share/config/detail', detail)
    await openPage(Edit, address)
    await tap('保存')
    expect(sentData('/config/save')).toEqual([template])
  },
)

test('cuts the texts to the limits of the back end', async () => {
  answer('/share/config/detail', { limitTitleSize: 1, limitContentSize: 2 })
  await openPage(Edit, address)
  await tap('保存')
  // Limits of 1 and 2 cut 清单 to 清 and 放心挑 to 放心.
  expect(sentData('/config/save')).toMatchObject([{ shareTitle: '清', shareContent: '放心' }])
})

test('a new template needs a title, a text and a picture', async () => {
  answer('/share/config/detail', {})
  await openPage(Edit)
  // The values add up over the rounds, so each save gets one field further before it is stopped.
  for (const values of [{}, { 请输入分享页标题: '清单' }, { 请输入分享页文案: '放心挑' }]) {
    await fill(values as Record<string, string>)
    await tap('保存')
    await settle(1000)
  }
  expect(toasts()).toEqual(['请输入分享页标题', '请输入分享页文案', '请上传分享图片'])
  expect(sentData('/config/save')).toEqual([])
})
