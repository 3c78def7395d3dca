/*
 * Checks the calendar at the edge between two months, and the pairing of submitted values with
 * form fields.
 */
import { expect, test } from 'vitest'
import { buildMonths, readCheckDetail } from './months'

test('months hold whole weeks from Monday, and show check-ins across their edges', () => {
  const period = { startTime: '2030-08-30 20:00:00', endTime: '2030-09-02 08:00:00' }
  const submissions = [{ clockDay: '2030-08-31', clockCount: 4 }]
  const [august, september] = buildMonths(period, submissions, '2030-09-01')
  expect([august!.title, september!.title]).toEqual(['2030年8月', '2030年9月'])
  // 1 September 2030 is a Sunday, so the grid begins on 26 August and needs six weeks.
  expect(september!.dayList).toHaveLength(42)
  // Index 3 is 29 August. Days of August keep their campaign state in September's grid, and 2
  // September is active although the campaign ends that morning.
  expect(september!.dayList.slice(3, 9)).toMatchObject([
    { date: 29, state: 'disabled' },
    { date: 30, state: 'active' },
    { date: 31, state: 'checked', clockCount: 4 },
    { date: 1, state: 'active', isToday: true },
    { date: 2, state: 'active', isToday: false },
    { date: 3, state: 'normal' },
  ])
})

test('a day shows its values under the labels of the form', () => {
  const form = ['text', 'image', 'video'].map((type) => ({ type, name: type, label: type }))
  // The comma splits the image value but not the text; the video has no value at all.
  expect(readCheckDetail(form, '["茶,书","a.png,b.png"]')).toEqual([
    { label: 'text', text: '茶,书', files: [] },
    { label: 'image', text: '', files: ['a.png', 'b.png'] },
    { label: 'video', text: '', files: [] },
  ])
  // Without a submission there are no blank entries either.
  expect(readCheckDetail(form)).toEqual([])
})
