/*
 * Checks the form rules, the line handling and the request body as plain functions, without
 * opening a page. Fixtures carry just the fields under test, hence the casts.
 */
import { expect, test } from 'vitest'
import { bodyOf } from './body'
import { canTick, linesOfRequest } from './lines'
import type { ApplyLine } from './lines'
import type { AftersaleAnswer } from '@/service/aftersale'
import type { OrderLine } from '@/service/order'
import { guidance, isComplete } from './rules'
import type { ApplyForm } from './rules'
import type { Application } from './use-application'

const typeOf = (value: number) => ({ value, icon: value, name: '', label: '' })

const formOf = (type: number, isCertificate: number, more?: Partial<ApplyForm>): ApplyForm => ({
  type: typeOf(type),
  reason: { reason: '做工问题', isCertificate },
  isQuality: 0,
  piclist: [],
  videoList: [],
  ...more,
})

// The first row lacks both description and picture, and the description is named because it is
// checked earlier. In the third a video does not stand in for a picture. In the fourth one picture
// falls short of two samples, and the last is a refusal without a refuse kind.
test.each([
  [formOf(5, 1), 0, '请填写描述'],
  [formOf(1, 1, { piclist: ['a'] }), 0, '请填写描述'],
  [formOf(1, 1, { description: '开线', videoList: ['v'] }), 0, '请选上传凭证'],
  [formOf(1, 1, { description: '开线', piclist: ['a'] }), 2, '请至少上传2张凭证'],
  [formOf(6, 0), 0, '请选择类型'],
])('names what an incomplete form lacks (%#)', (form, samples, text) => {
  expect(isComplete(form, 1, samples)).toBe(false)
  expect(guidance(form, 1, samples)).toBe(text)
})

test('combines only lines that offer the same types and have open pieces', () => {
  const line = (types: number[], maxSaleQty = 1) =>
    ({ options: types.map(typeOf), maxSaleQty }) as ApplyLine
  // Against a ticked line offering 1 and 6, a different order passes, a repeated type fails, and
  // so does a line with no open pieces.
  const lines = [line([6, 1]), line([1, 6, 6]), line([1, 6], 0)]
  expect(lines.map((one) => canTick(one, [line([1, 6])]))).toEqual([true, false, false])
})

test("counts an edited request's own pieces as open, also when they arrive as text", () => {
  const request = { type: 1, details: [{ skuId: 1, saleQty: '2' }] } as unknown as AftersaleAnswer
  // One piece is still open and the request holds two, so the user may go up to three while the
  // form starts at two.
  const [line] = linesOfRequest([{ skuId: 1, maxSaleQty: 1 } as OrderLine], request)
  expect(line).toMatchObject({ saleQty: 2, maxSaleQty: 3 })
})

test('sends the refuse kind only with a refusal, and pictures before the video', () => {
  const body = (type: number) => {
    const form = formOf(type, 0, { refuseType: 2, piclist: ['a'], videoList: ['v'] })
    // An empty order is enough, since bodyOf reads nothing but orderNo from it.
    return bodyOf({ order: {}, ticked: [], form } as unknown as Application)
  }
  expect(body(6)).toMatchObject({ refuseType: 2, certificateImage: 'a,v' })
  expect(body(5)).not.toHaveProperty('refuseType')
})
