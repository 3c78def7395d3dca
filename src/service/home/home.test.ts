/*
 * Checks when a home popup is due, which records of closed popups are kept, and how the home
 * configuration is turned into channels and banners. Time is faked and back-end answers are
 * prepared, while the records go through the real `storage` calls. The popup module also remembers
 * the latest served list between calls, so the order of serving and closing matters within a test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { config } from '@/framework/config'
import { storage } from '@/kit/storage'
import { answer, answerOnce, logIn, networkError } from '@tests/support'
import { getBannerList, getConfig, getPopup, homePopupAction } from './index'
import type { HomePopup } from './index'

const hour = 3_600_000
/**
 * Month 4 is May. The time is local, so the day is 2030-05-01 in whatever time zone the tests run.
 */
const start = new Date(2030, 4, 1, 8).getTime()

const popup = (id: number, timeInterval: number | string = 2): HomePopup => ({ id, timeInterval })

/**
 * Besides finding the due popup, this sets the served list that `homePopupAction` later uses to
 * decide which records to keep.
 */
async function duePopup(popups: HomePopup[] | null, uid = 7) {
  answer('', popups)
  return (await getPopup(uid, 0))?.id
}

/**
 * Must match the key that the popup module builds for user 7, the default `uid` above.
 */
const key = 'qov-popup-7'
const closed = { id: 5, timeInterval: 2, time: start }

// Restores `prod`, where an interval unit is a full hour, because one test switches to `test`.
beforeEach(() => {
  logIn()
  vi.setSystemTime(start)
  config.env = 'prod'
})

// Columns: name, stored record, served popups, milliseconds since `start`, expected id. The wait
// must be exceeded: 7,200,000 ms is still too early for an interval of 2, and 7,200,001 is enough.
// In the dated rows the interval differs from the stored one, which alone would make the popup
// due, so only the date can hide it.
test.each([
  ['nothing was closed', undefined, [popup(5), popup(7)], 0, 5],
  ['one interval has passed', closed, [popup(5)], 2 * hour, undefined],
  ['a little more has passed', closed, [popup(5)], 2 * hour + 1, 5],
  ['there is no interval', { ...closed, timeInterval: 0 }, [popup(5, 0)], 0, 5],
  ['the interval has changed', closed, [popup(5, 3)], 0, 5],
  ['the interval is written as text', closed, [popup(5, '2')], 0, undefined],
  ['another one is served', closed, [popup(5), popup(7)], 60_000, 7],
  ['it is out for today', { ...closed, date: '2030-05-01' }, [popup(5, 3)], 0, undefined],
  ['it was out for a day', { ...closed, date: '2030-05-01' }, [popup(5, 3)], 24 * hour, 5],
])('when %s', async (_, record, popups, time, id) => {
  if (record) storage.set(key, JSON.stringify([record]))
  vi.setSystemTime(start + time)
  expect(await duePopup(popups)).toBe(id)
})

// Two intervals of 10,000 ms make 20,000, so 20,001 is the first millisecond at which the popup is
// due.
test('intervals last seconds in a test build', async () => {
  config.env = 'test'
  storage.set(key, JSON.stringify([closed]))
  vi.setSystemTime(start + 20_001)
  expect(await duePopup([popup(5)])).toBe(5)
})

test('a closed popup is remembered per user as long as it is served', async () => {
  const closePopup = (id: number) => homePopupAction(false, 'close', popup(id), 7)
  const kept = () => JSON.parse(storage.get(key)).map(({ id }: HomePopup) => id)
  await duePopup([popup(5), popup(7)])
  await closePopup(5)
  // The record is stored before the request is sent, so popup 7 stays remembered although its
  // request fails.
  answerOnce('', networkError)
  await expect(closePopup(7)).rejects.toBeDefined()
  expect(kept()).toEqual([5, 7])
  expect(await duePopup([popup(5)], 8)).toBe(5)

  // Popup 5 is no longer served, so closing 9 turns the stored [5, 7] into [7, 9].
  await duePopup([popup(7), popup(9)])
  await closePopup(9)
  expect(kept()).toEqual([7, 9])

  // An empty answer removes the user's records. Without that, popup 7 would still be hidden, as
  // the clock hasn't moved.
  expect(await duePopup(null)).toBeUndefined()
  expect(await duePopup([popup(7)])).toBe(7)
})

test('the channels of the configuration, their height, and the two pictures of a banner', async () => {
  const location = [{ id: 1, height: 100, items: [] }]
  const channel = (content?: object) => ({
    bgUrl: 'a.jpg',
    bgContent: content && JSON.stringify(content),
  })
  const banner = { id: 3, image: '#fff', backImg: 'b.jpg' }
  answer('', {
    styleJson: '{}',
    banners: [banner],
    channelConfigs: [
      channel({ height: 300, location }),
      channel({ height: 80 }),
      channel(),
      channel({ height: 380, location, type: 2, anchorList: '4,5', titleHeight: 60 }),
    ],
  })
  // The height adds up all four channels, 300 + 80 + 0 + 380 = 760, though the second lacks a
  // location and the third has no content, so neither is drawn.
  const config = await getConfig()
  const common = { bgUrl: 'a.jpg', location, titleUrl: '' }
  expect(config.channels).toEqual([
    { ...common, height: 300, type: 1, anchorList: [], titleHeight: '' },
    { ...common, height: 380, type: 2, anchorList: ['4', '5'], titleHeight: 60 },
  ])
  expect(config).toMatchObject({
    styleJson: '{}',
    channelsHeight: 760,
    banners: [{ id: 3, image: 'b.jpg', bg: '#fff' }],
  })

  // Empty content is accepted, but a single malformed text rejects the whole configuration.
  answer('', { channelConfigs: [channel({}), { bgUrl: 'a.jpg', bgContent: '{height' }] })
  await expect(getConfig()).rejects.toThrow()
})

test('a home without banners and channels', async () => {
  answer('', {})
  // `toEqual` ignores keys that are undefined, so `banners` and `channels` may be present without
  // a value.
  expect(await getConfig()).toEqual({ channelsHeight: 0 })
  answer('', null)
  expect(await getBannerList()).toEqual([])
})
