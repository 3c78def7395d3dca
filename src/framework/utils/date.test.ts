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
