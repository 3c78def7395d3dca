import { beforeEach, expect, test, vi } from 'vitest'
import { showControl } from '@/components/common/test-control'
import * as helpers from '@/framework/utils/common'
import { feedback } from '@/kit/feedback'
import { request } from '@/kit/http'
import { chooseMedia, measurePicture, measureVideo } from '@/kit/media'
import { getToken } from '@/service/upload'
import QovUpload from './upload.vue'

vi.mock('@/kit/http')
vi.mock('@/kit/media')
vi.mock('@/service/upload')

const picture = (name: string) => new File(['1'], name)
const settle = () => new Promise((resolve) => setTimeout(resolve))
const answer = (status: number, text = '') => ({ status, text, header: () => null })

function show(props: object) {
  const { control, props: bound, told } = showControl(QovUpload, { props, helpers })
  const { chooseImage, chooseVideo } = control as InstanceType<typeof QovUpload>
  return { chooseImage, chooseVideo, bound, told }
}

beforeEach(() => {
  vi.clearAllMocks()
  feedback.toast = null
  vi.mocked(chooseMedia).mockResolvedValue([])
  vi.mocked(measurePicture).mockResolvedValue({ width: 750, height: 1334 })
  vi.mocked(getToken).mockImplementation(async () => {
    const filePath = `${vi.mocked(getToken).mock.calls.length}.jpg`
    return { token: `T${filePath}`, filePath, domain: '/oss/' }
  })
  vi.mocked(request).mockResolvedValue(answer(200))
})

test.each([
  [{ maxCount: 9, multiple: true }, 7, 2],
  [{ maxCount: 9, multiple: true, multipleCount: 3 }, 0, 3],
  [{ maxCount: 1, multiple: true }, 1, 0],
  [{ maxCount: 9 }, 1, 1],
  [{ maxCount: 1 }, 1, 1],
])('with %o and %i files the user may choose %i', async (props, held, count) => {
  const value = Array.from({ length: held }, (_, index) => `/${index}.png`)
  await show({ ...props, value }).chooseImage()
  expect(vi.mocked(chooseMedia).mock.calls[0]![0]).toMatchObject({ kind: 'image', count })
})

test('a picture is uploaded with its token and size, and replaces the last one', async () => {
  vi.mocked(chooseMedia).mockResolvedValue([picture('a.b.png')])
  const { chooseImage, bound } = show({ value: ['/old.png'] })
  await chooseImage()
  expect(getToken).toHaveBeenCalledWith('png', 'w750h1334')
  const { headers, form } = vi.mocked(request).mock.calls[0]![0]
  expect(headers).toEqual({ Authorization: 'UpToken T1.jpg' })
  const fields = [...form!].map(([name, field]) => (typeof field === 'string' ? field : name))
  expect(fields).toEqual(['T1.jpg', '1.jpg', '/oss/', '1.jpg', 'file'])
  expect(bound.value).toEqual(['/oss/1.jpg'])
})

test('pictures are uploaded one at a time, stopping at the first failure', async () => {
  vi.mocked(chooseMedia).mockResolvedValue(['a.png', 'b.png', 'c.png'].map(picture))
  let finish = (_answer: ReturnType<typeof answer>) => {}
  vi.mocked(request).mockImplementation(() => new Promise((resolve) => (finish = resolve)))
  const { chooseImage, bound } = show({ maxCount: 9, multiple: true })
  const run = chooseImage().catch(() => 'ended')
  await settle()
  expect(request).toHaveBeenCalledTimes(1)
  finish(answer(200))
  await settle()
  expect(request).toHaveBeenCalledTimes(2)
  finish(answer(579, '{"error":"callback failed"}'))
  expect(await run).toBe('ended')
  expect(request).toHaveBeenCalledTimes(2)
  expect(bound.value).toEqual(['/oss/1.jpg'])
  expect([feedback.toast?.title, feedback.loading]).toEqual(['上传失败：callback failed', ''])
})

test.each([
  ['a.webm', 1, 1, '仅支持上传mp4和.mov格式的视频'],
  ['a.mp4', 524_288_001, 1, '视频大小不能超过500M'],
  ['a.mp4', 1, 600.4, '视频长度不能超过十分钟'],
  ['a.MOV', 524_288_000, 600, undefined],
])('a video %s of %i bytes and %d seconds', async (name, size, duration, message) => {
  const video = Object.defineProperty(picture(name), 'size', { value: size })
  vi.mocked(chooseMedia).mockResolvedValue([video])
  vi.mocked(measureVideo).mockResolvedValue({ width: 720, height: 1280, duration })
  await show({ type: 'video' }).chooseVideo()
  expect(feedback.toast?.title).toBe(message)
  expect(vi.mocked(getToken).mock.calls).toEqual(message ? [] : [['MOV', 'w720h1280d600000']])
})

test('a picture that cannot be decoded is not uploaded', async () => {
  vi.mocked(chooseMedia).mockResolvedValue([picture('a.heic')])
  vi.mocked(measurePicture).mockRejectedValue(new Error('decode'))
  await show({}).chooseImage()
  expect(feedback.toast?.title).toBe('抱歉，暂不支持该图片格式')
  expect(getToken).not.toHaveBeenCalled()
})
