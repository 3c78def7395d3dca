/*
 * Checks which buttons a reward offers. One appears only when `row` and `showView` are both set;
 * in these cases it reads "已获得", and with `inList` added it becomes the link to the prize.
 */
import { addresses, mount, tap, text, texts } from '@tests/support'
import { expect, test } from 'vitest'
import Reward from './reward.vue'

const props = { reward: { type: 'lottery' as const, id: 3, desc: '抽奖机会' }, condition: 7 }

test.each([
  [{ showView: true }, []],
  [{ row: true }, []],
  [{ row: true, showView: true }, ['已获得']],
])('a reward with %j has the buttons %j', (form, buttons) => {
  mount(Reward, { props: { ...props, ...form } })
  expect(text()).toContain('打卡 7 次可获得')
  expect(texts('button')).toEqual(buttons)
})

test('the button of a row opens the prize', async () => {
  mount(Reward, { props: { ...props, row: true, showView: true, inList: true } })
  await tap('去查看')
  // The address carries the reward's own id, 3.
  expect(addresses()).toEqual(['/sp-user/user/trantabledraw?lotteryId=3'])
})
