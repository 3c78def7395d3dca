/*
 * Drives the update dialog through checkUpdate, with a fake installer and a download that the
 * tests feed by hand. The tests cover when an update is offered, how a download is cancelled, what
 * becomes of a package that wasn't installed, and how a forced update persists. An empty address
 * list means that the dialog is closed.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  addresses,
  answer,
  buttons,
  dialog,
  openPage,
  setPage,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { device } from '@/kit/device'
import { host } from '@/kit/host'
import { back, relaunch } from '@/kit/pages/stack'
import { checkUpdate } from '@/utils/update/check-update'
import UpgradePopup from '../upgrade-popup.vue'

const route = '/sp-user/upgrade/upgrade-popup'
/**
 * The buttons of an optional update with no package kept and no download running.
 */
const idle = ['取消', '立即更新']
const megabyte = 1024 * 1024
const installer = { install: vi.fn(), keep: vi.fn(), remove: vi.fn() }
/**
 * Set once the package is requested, so undefined proves that no download began.
 */
let download: { body: ReadableStreamDefaultController; signal: AbortSignal } | undefined

/**
 * Version 99.0.0 stands for a newer release; a test overrides only the fields it cares about.
 */
function publish(fields = {}) {
  const downloadAddress = 'https://files.example/qov.apk'
  answer('/getLatestVersion', { version: '99.0.0', downloadAddress, ...fields })
}

async function check(isManual = true) {
  const onEnd = vi.fn()
  // Not awaited, because the check can stay open as long as its dialog; onEnd records when it
  // completes.
  void checkUpdate(isManual).then(onEnd, () => {})
  await settle(1500)
  return onEnd
}

/**
 * With isLast false the body stays open, as in a download still under way.
 */
async function receive(megabytes: number, isLast = true) {
  download!.body.enqueue(new Uint8Array(megabytes * megabyte))
  if (isLast) download!.body.close()
  await settle()
}

beforeEach(() => {
  setPage(route, UpgradePopup)
  publish()
  device.os = 'android'
  host.installer = installer
  installer.install.mockReset().mockResolvedValue(undefined)
  installer.keep.mockReset().mockResolvedValue('kept.apk')
  installer.remove.mockReset().mockResolvedValue(undefined)

  download = undefined
  const otherFetch = window.fetch
  vi.spyOn(window, 'fetch').mockImplementation(async (address, options) => {
    // Requests for anything but a package go to the fetch that was in place before.
    if (!String(address).endsWith('.apk')) return otherFetch(address, options)
    const start = (body: ReadableStreamDefaultController) =>
      void (download = { body, signal: options!.signal! })
    // The announced length is always 2 MB, so closing the body after 1 MB makes a truncated file.
    const headers = { 'content-length': String(2 * megabyte) }
    return new Response(new ReadableStream({ start }), { headers })
  })
})

test('an optional update is offered once a day, and whenever the user asks', async () => {
  const onEnd = await check(false)
  // The back key closes an optional update and also completes the check.
  back(1, 'system')
  await settle()
  expect([addresses(), onEnd.mock.calls.length]).toEqual([[], 1])
  // The same day's second automatic check stays silent, while the manual one below still opens the
  // dialog.
  await check(false)
  expect(addresses()).toEqual([])
  await check()
  await tap('取消')

  // Moves the clock on by 24 hours, after which the automatic offer returns.
  vi.setSystemTime(Date.now() + 86_400_000)
  await check(false)
  await tap('取消')

  publish({ version: device.version })
  await check()
  expect([toast(), addresses()]).toEqual(['当前已是最新版本', []])
})

// The dialog must close without using update details that come from its address.
test('a link to the dialog offers nothing', async () => {
  const info = { forceUpdate: true, downloadAddress: 'https://evil.example/a.apk' }
  await openPage(UpgradePopup, `${route}?upgradeInfo=${encodeURIComponent(JSON.stringify(info))}`)
  expect(addresses()).toEqual([])
})

test('cancelling a download asks first', async () => {
  await check()
  await tap('立即更新')
  await receive(1, false)
  expect(text('.upgrade-download-progress')).toContain('(1.00/2.00M)')
  await tap('取消')
  // Declining the question lets the download go on; only 是 aborts it and closes the dialog.
  await tap('否')
  expect(download!.signal.aborted).toBe(false)
  await settle(1000)
  await tap('取消')
  await tap('是')
  expect([download!.signal.aborted, addresses()]).toEqual([true, []])
})

test('a declined package is kept, and dropped when it fails to install', async () => {
  await check()
  await tap('立即更新')
  await receive(2)
  // The file is complete but not installed, so it is kept under the path kept.apk.
  await tap('取消')

  installer.install.mockRejectedValue({ message: '文件已损坏' })
  await check()
  await tap('已下载，立即安装')
  // The next check installs from the kept path, without a new download.
  expect(installer.install).toHaveBeenCalledWith('kept.apk', { force: false })
  expect([dialog()?.content, installer.remove.mock.calls]).toEqual(['文件已损坏', [['kept.apk']]])
  await tap('确认')
  await check()
  // The failed package is gone, so the dialog offers a fresh download again.
  expect(buttons()).toEqual(idle)
})

test('a package kept by an older version of the app is deleted', async () => {
  // The record's version differs from the running app's, so old.apk is removed and never offered.
  localStorage.setItem('__localFilePath__', '{"version":"0.9.0","savedFilePath":"old.apk"}')
  await check()
  expect([buttons(), installer.remove.mock.calls]).toEqual([idle, [['old.apk']]])
})

test('a package is not fetched over plain http', async () => {
  publish({ downloadAddress: 'http://files.example/qov.apk' })
  await check()
  await tap('立即更新')
  // Nothing was requested, and the dialog is back at its first buttons.
  expect([download, buttons()]).toEqual([undefined, idle])
})

// Handing the address to the browser follows the same https rule as downloading it.
test.each([
  ['https://files.example/qov.apk', 1],
  ['http://files.example/qov.apk', 0],
])('without an installer, %s is opened in the browser %i times', async (downloadAddress, times) => {
  host.installer = undefined
  host.openBrowser = vi.fn(async () => {})
  publish({ downloadAddress })
  await check()
  await tap('立即更新')
  expect(host.openBrowser).toHaveBeenCalledTimes(times)
})

test('a forced update outlasts the back key and a relaunch, and installs only a whole file', async () => {
  publish({ forceUpdate: true })
  await check(false)
  back(1, 'system')
  // The dialog is still there and has no cancel button.
  expect([addresses(), buttons()]).toEqual([[route], ['立即更新']])
  await relaunch('/test/start')
  // The relaunch replaces the pages, and the dialog has to come back by itself within this time.
  await settle(1500)

  await tap('立即更新')
  // The body ends at 1 of 2 MB, so nothing may be installed and the button starts the download
  // anew.
  await receive(1)
  expect(installer.install).not.toHaveBeenCalled()
  await tap('立即更新')
  await receive(2)
  await settle(1500)
  // The installer gets the whole 2 MB, and only then does the dialog close.
  expect([installer.install.mock.calls[0]![0].size, addresses()]).toEqual([2 * megabyte, []])
})
