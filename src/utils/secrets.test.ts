/*
 * Checks that secrets are masked in logged values and dropped from logged addresses, while
 * everything else stays readable.
 */
import { expect, test } from 'vitest'
import { maskSecrets, withoutSecrets } from './secrets'

// Strings in secret fields are masked, also inside lists, whose items go by the list's field name.
// The number 500101 under `code` and the empty token stay, and `codeNum` is not secret because
// `code` has to match as a whole name.
test.each([
  [
    { mobile: '138', smsCode: '1234', code: '1234' },
    { mobile: '138', smsCode: '***', code: '***' },
  ],
  [
    { code: 500101, token: '', msg: 'no' },
    { code: 500101, token: '', msg: 'no' },
  ],
  [
    { data: { user: [{ userToken: 'T1', uid: 7 }] } },
    { data: { user: [{ userToken: '***', uid: 7 }] } },
  ],
  [
    { newPayPassword: ['1', '2'], codeNum: '3' },
    { newPayPassword: ['***', '***'], codeNum: '3' },
  ],
  [
    { idcard: '3301', order: { idNo: '3301', id: '7' } },
    { idcard: '***', order: { idNo: '***', id: '7' } },
  ],
  [null, null],
  ['plain', 'plain'],
])('%o in a log', (value, masked) => {
  const before = structuredClone(value)
  expect(maskSecrets(value)).toEqual(masked)
  // Masking has to work on a copy, since the caller goes on using the value.
  expect(value).toEqual(before)
})

// The "?" goes too when no field is left. `id` is dropped only on the invitation page and
// `setting` only on the share editor; a second "?" belongs to the value it stands in.
test.each([
  ['/a/b/c?id=3&token=T1&name=x', '/a/b/c?id=3&name=x'],
  ['/a/b/c?smsCode=1234', '/a/b/c'],
  ['/a/b/c?codeNum=2&code=ABC&link=x?y=1', '/a/b/c?codeNum=2&link=x?y=1'],
  ['/a/b/c?activecode=7c1e&uid=7', '/a/b/c?uid=7'],
  ['/sp-user/user/card?iCode=SV7K2M&uid=7', '/sp-user/user/card?uid=7'],
  ['/sp-user/user/shopkeeper-card-invite?id=KD6N3P', '/sp-user/user/shopkeeper-card-invite'],
  ['/sp-user/share/edit?setting=%7B%7D&id=2', '/sp-user/share/edit?id=2'],
  ['/a/b/c', '/a/b/c'],
])('the address %s', (address, open) => {
  expect(withoutSecrets(address)).toBe(open)
})
