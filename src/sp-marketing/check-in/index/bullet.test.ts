/*
 * Checks how the check-in lines fly past: two entries take turns on four lanes, and names are cut
 * to five characters.
 */
import { elements, mount, settle, texts } from '@tests/support'
import { expect, test } from 'vitest'
import Bullet from './bullet.vue'

const lanes = () =>
  elements('.campaign-barrage').map((line) => line.style.getPropertyValue('--lane'))

test('the lines repeat on four lanes, at most five at once, until the list is emptied', async () => {
  const bullets = [{ userName: '爱喝乌龙茶的小鹿' }, { userName: '周周' }]
  const { props } = mount(Bullet, { props: { bullets } })
  await settle(4000)
  // Sorted, because only the set of lanes matters.
  expect(lanes().sort()).toEqual(['1', '2', '3', '4'])
  expect(texts('.campaign-barrage').slice(1, 3)).toEqual([
    '周周 已打卡成功~',
    '爱喝乌龙茶 已打卡成功~',
  ])

  await settle(4020)
  // The oldest line is still there as a fifth, so it is skipped.
  expect(lanes().slice(1).sort()).toEqual(['1', '2', '3', '4'])

  props.bullets = []
  await settle()
  // Lines already flying get time to finish.
  await settle(2000)
  expect(lanes()).toEqual([])
})
