/*
 * Tests the download list page together with the runs that outlive it. Saving is mocked with
 * promises that a test settles by hand through `endSave`, so it decides when a file is done and
 * can close, reopen or cancel in between. The number of entries in `saves` tells how many files
 * have been started.
 */
import {
  answer,
  answerOnce,
  deferred,
  loading,
  logIn,
  networkError,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  text,
} from '@tests/support'
import { beforeEach, expect, test, vi } from 'vitest'
import { back, topPage } from '@/kit/pages/stack'
import { saveMedia } from '@/utils/save-media'
import DownloadList from '../downloadlist.vue'

// Replaces the module's functions by mocks; `beforeEach` then gives `saveMedia` its behaviour.
vi.mock('@/utils/save-media')

const files = [1, 2, 1].map((type, index) => ({
  id: index + 1,
  type,
  materialUrl: `/${index + 1}`,
}))
let saves: ReturnType<typeof deferred<void>>[]

const open = (isDown: number) =>
  openPage(
    DownloadList,
    `/sp-marketing/brand/downloadlist?faceToFaceId=1&columnId=7&isDown=${isDown}`,
  )

/**
 * Each report carries a single file, so its first item is enough.
 */
const reports = () =>
  (sentData('/face_to_face/download') as { faceToFaceDownloadItems: { status: number }[] }[]).map(
    (report) => report.faceToFaceDownloadItems[0]!.status,
  )

async function endSave(isSaved = true) {
  // Settles the newest save. Files are saved one at a time, so this is the one in progress.
  if (isSaved) saves.at(-1)!.resolve()
  else saves.at(-1)!.reject(new Error('404'))
  await settle()
}

beforeEach(() => {
  logIn()
  saves = []
  // `push` returns the new length, so one less is the index of the promise just added.
  vi.mocked(saveMedia)
    .mockReset()
    .mockImplementation(() => saves[saves.push(deferred<void>()) - 1]!.promise)
  answer('/face_to_face_progress', { isDownload: 2, totalCount: 3 })
  answer('/all/material_list', files)
})

test('a run goes file by file, by type, and on after its page has closed', async () => {
  await open(1)
  // The second file has to wait until the first is settled.
  expect(saves).toHaveLength(1)
  expect(loading()).toBe('请勿离开页面')
  await endSave()
  expect(text()).toContain('( 1/3 )')
  back()
  await settle(1000)
  // A failed file is reported with status 2 and does not stop the run.
  await endSave(false)
  await endSave()
  expect(vi.mocked(saveMedia).mock.calls.map(([, kind]) => kind)).toEqual([
    'image',
    'video',
    'image',
  ])
  expect(reports()).toEqual([1, 2, 1])
})

test('a reload shows the record and starts no second run', async () => {
  await open(1)
  const reloaded = topPage()!.fullPath
  for (let left = files.length; left; left--) await endSave()
  back()
  await settle(1000)
  // The address still has `isDown=1`, but no further save may start.
  await openPage(DownloadList, reloaded)
  expect(saves).toHaveLength(files.length)
})

test('a run that could not start does so when the page opens again', async () => {
  // Refuses only the first request, so the second opening of the same address can start the run.
  answerOnce('/face_to_face_progress', refusal('请稍后再试'))
  await open(1)
  await openPage(DownloadList, topPage()!.fullPath)
  for (let left = files.length; left; left--) await endSave()
  expect(reports()).toEqual([1, 1, 1])
})

test('a second page joins the run, and its cancel clears the record only after the last report', async () => {
  await open(1)
  back()
  await settle(1000)
  await open(1)
  expect(saves).toHaveLength(1)
  await tap('取消下载')
  await tap('确定')
  // Longer than the cancel delay of 6 s, yet the record is not cleared, as the first save is still
  // pending. The one request counted here was sent when the run was prepared.
  await settle(10_000)
  expect(sentData('/cancel_download')).toHaveLength(1)

  answer('/face_to_face_progress', { isDownload: 0 })
  answer('/cancel_download', networkError) // the record is gone all the same
  // Ends the stopped run: the file is still reported, the next one is not started, and the cancel
  // then goes out as the second request.
  await endSave()
  expect(reports()).toEqual([1])
  expect(saves).toHaveLength(1)
  expect(sentData('/cancel_download')).toHaveLength(2)
  expect(text()).toContain('当前无下载记录')
})

test('no run starts while the old record cannot be cleared', async () => {
  // Clearing the old record is part of the preparation, so its refusal leaves the run without
  // files to save.
  answer('/cancel_download', refusal('请稍后再试'))
  await open(1)
  expect(saves).toHaveLength(0)
  expect(text()).toContain('点击重新加载')
})
