/*
 * Checks that times without a zone are read and shown in UTC+8, whatever zone the device is in.
 */
import { expect, test } from 'vitest'
import { date } from './date'

test.each(['UTC', 'Asia/Shanghai', 'America/New_York'])(
  'a device in %s uses the time zone of the shop',
  (zone) => {
    process.env.TZ = zone
    const eightInTheEvening = Date.UTC(2030, 4, 1, 12)
    expect(date('2030-05-01 20:00:00').valueOf()).toBe(eightInTheEvening)
    expect(date('2030-05-01T12:00:00Z').valueOf()).toBe(eightInTheEvening)
    expect(date(eightInTheEvening).format('YYYY-MM-DD HH:mm:ss')).toBe('2030-05-01 20:00:00')
  },
)

// Midnight in UTC+8 is 16:00 UTC on the day before. An explicit offset takes precedence, digits
// alone are milliseconds, and empty input serialises to null.
test.each([
  ['2030/5/1 8:05', '2030-05-01T00:05:00.000Z'],
  ['2030-05-01', '2030-04-30T16:00:00.000Z'],
  ['2030-05-01T20:00:00.25', '2030-05-01T12:00:00.250Z'],
  ['2030-05-01T20:00:00+02:00', '2030-05-01T18:00:00.000Z'],
  ['1903867200000', '2030-05-01T12:00:00.000Z'],
  ['', null],
  [null, null],
])('the time %j is %s', (text, instant) => {
  expect(date(text as string).toJSON()).toBe(instant)
})
