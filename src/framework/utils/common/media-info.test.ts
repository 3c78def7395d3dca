/*
 * Checks where the size of a picture or video comes from: first the folder name in its URL, then
 * the image service, and finally a 750 square. `service.get` is spied on, so the tests can also
 * prove that no request was sent.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { service } from '../../service'
import { $getQiniuImgInfo, $getWidthHeightFromUrl } from './media-info'

const get = vi.spyOn(service, 'get')
const square = { width: 750, height: 750 }
const unknownVideo = { ...square, duration: 0 }

// Vitest treats a function returned from `beforeEach` as a cleanup, and this chain returns the
// mock, itself a function; `void` prevents that call.
beforeEach(() => void get.mockReset().mockRejectedValue({}))

// d15500 is in milliseconds and gives 15.5 seconds. A side of 0 discards the whole size, including
// the duration.
test.each([
  ['/oss/picture/sized/w750h1000/a.png?x=1', { width: 750, height: 1000 }],
  ['/oss/sized/w0h1000/a.png', square],
  ['/oss/sized/w720h1280d15500/a.MP4', { width: 720, height: 1280, duration: 15.5 }],
  ['/oss/sized/w720h0d15500/a.mov', unknownVideo],
  ['', unknownVideo],
  [null, unknownVideo],
])('the size of %s is read from its URL', async (url, info) => {
  expect(await $getQiniuImgInfo(url)).toEqual(info)
  expect(get).not.toHaveBeenCalled()
})

// The question drops the old query, switches http to https and resolves a bare path against the
// page's origin.
test.each([
  ['/oss/a.png?x=1', `${location.origin}/oss/a.png?imageInfo`, { width: 3, height: 4 }],
  ['http://other.cn/a.png', 'https://other.cn/a.png?imageInfo', { width: 3, height: 4 }],
  [
    'https://other.cn/a.m4v',
    'https://other.cn/a.m4v?avinfo',
    { width: 720, height: 750, duration: 9.5 },
  ],
])('the size of %s is requested from the image service', async (url, question, info) => {
  // The stream lacks a height, so 750 fills in, and its duration is text that must come out as a
  // number.
  const streams = [{ width: 720, duration: '9.5' }]
  get.mockResolvedValue({ width: 3, height: 4, format: 'png', streams })
  expect(await $getQiniuImgInfo(url)).toEqual(info)
  expect(get).toHaveBeenCalledWith({ url: question, thirdReq: true, isToastError: false })
})

test('a failed request or a missing size falls back to a square', async () => {
  expect(await $getQiniuImgInfo('/oss/a.png')).toEqual(square)
  expect(await $getQiniuImgInfo('/oss/a.mp4')).toEqual(unknownVideo)
  get.mockResolvedValue({ error: 'unsupported format' })
  expect(await $getQiniuImgInfo('/oss/a.png')).toEqual(square)
  expect(await $getQiniuImgInfo('/oss/a.mp4')).toEqual(unknownVideo)
})

// null means that a size was found but has a zero side; undefined means that there was none to
// read.
test.each([
  ['/oss/picture/sized/w120h51/a.png', { width: 120, height: 51 }],
  ['/oss/picture/sized/w0h51/a.png', null],
  ['/oss/picture/titles/a.png', undefined],
  ['https://other.cn/sized/w120h51/a.png', undefined],
  [undefined, undefined],
])('the size in %s', (url, size) => {
  expect($getWidthHeightFromUrl(url)).toEqual(size)
})
