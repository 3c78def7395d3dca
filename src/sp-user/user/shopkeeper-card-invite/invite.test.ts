/*
 * Checks that once the claim has ended, by success, lost answer or refusal, the page goes by the
 * grade read afterwards: 40 shows the owner label, 10 leaves the offer in place.
 */
import { answer, buttons, logIn, networkError, openPage, refusal, tap } from '@tests/support'
import { expect, test } from 'vitest'
import Invite from '../shopkeeper-card-invite.vue'

const [offered, received] = ['领取优秀店主卡', '您已是优秀店主']

test.each([
  ['has come', null, 40, received],
  ['was lost', networkError, 40, received],
  ['never came', networkError, 10, offered],
  ['is a refusal', refusal('邀请已过期'), 10, offered],
])(
  'when the answer %s, the grade tells whether the shop is open',
  async (_case, end, grade, label) => {
    logIn({ grade: 10 })
    answer({ '/invite/bycode': { userName: '阿岚' }, '/user/userinfo': { grade: 10 } })
    await openPage(Invite, '/sp-user/user/shopkeeper-card-invite?id=KD1')
    await tap('我已阅读并同意')
    // Swapped only after the page has loaded with grade 10, so that the tap meets the new grade.
    answer({ '/invite/receive': end, '/user/userinfo': { grade } })
    await tap(offered)
    expect(buttons()).toContain(label)
  },
)
