/*
 * Runs the upload component with mocked media and token functions and a simulated storage server.
 * `chooseMedia` supplies the files, `getToken` names each upload, and the tests then compare the
 * requests sent, the toast and the component's value. The defaults set before each test describe a
 * successful upload, so a test overrides only the step it is about.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { answer, holdAnswer, loading, mount, rawAnswer, sent, settle, toast } from '@tests/support'
import { chooseMedia, measurePicture, measureVideo } from '@/kit/media'
import { getToken } from '@/service/upload'
import QovUpload from './upload.vue'

vi.mock('@/kit/media')
vi.mock('@/service/upload')

const storage = import.meta.env.VITE_UPLOAD_URL
const picture = (name: string) => new File(['1'], name)

function show(given: object) {
  const { view, props } = mount(QovUpload, { props: given })
  return { chooseImage: view.chooseImage, chooseVideo: view.chooseVideo, props }
}

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(chooseMedia).mockResolvedValue([])
  vi.mocked(measurePicture).mockResolvedValue({ width: 750, height: 1334 })
  // The current call is already counted here, so the first upload gets "1.jpg" and the token
  // "T1.jpg". Clearing the mocks restarts the numbering for each test.
  vi.mocked(getToken).mockImplementation(async () => {
    const filePath = `${vi.mocked(getToken).mock.calls.length}.jpg`
    return { token: `T${filePath}`, filePath, domain: '/oss/' }
  })
  answer(storage, {})
})

// With `multiple` the count is the room left, 9 - 7 = 2, capped by `multipleCount`, and 0 when
// full. Without it the user may choose one file even at the limit, since that file replaces the
// old one.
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
  const { chooseImage, props } = show({ value: ['/old.png'] })
  await chooseImage()
  // Only the part after the last dot of "a.b.png" is the extension.
  expect(getToken).toHaveBeenCalledWith('png', 'w750h1334')
  const { headers, form } = sent(storage)[0]!
  expect(headers).toEqual({ Authorization: 'UpToken T1.jpg' })
  // Text fields are listed by value and the file by its field name, so this also fixes their
  // order, with the file last.
  const fields = [...form!].map(([name, field]) => (typeof field === 'string' ? field : name))
  expect(fields).toEqual(['T1.jpg', '1.jpg', '/oss/', '1.jpg', 'file'])
  expect(props.value).toEqual(['/oss/1.jpg'])
})

test('pictures are uploaded one at a time, stopping at the first failure', async () => {
  vi.mocked(chooseMedia).mockResolvedValue(['a.png', 'b.png', 'c.png'].map(picture))
  // The first two requests each wait for their own release, which shows that the second starts
  // only after the first has ended.
  const [endFirst, endSecond] = [holdAnswer(storage), holdAnswer(storage)]
  const { chooseImage, props } = show({ maxCount: 9, multiple: true })
  const run = chooseImage().catch(() => 'ended')
  await settle()
  expect(sent(storage)).toHaveLength(1)
  await endFirst()
  expect(sent(storage)).toHaveLength(2)
  await endSecond(rawAnswer('{"error":"callback failed"}', 579))
  expect(await run).toBe('ended')
  // "c.png" was never sent, while the finished first upload stays in the value.
  expect(sent(storage)).toHaveLength(2)
  expect(props.value).toEqual(['/oss/1.jpg'])
  expect([toast(), loading()]).toEqual(['上传失败：callback failed', undefined])
})

test('an upload is given up after a minute without progress', async () => {
  vi.mocked(chooseMedia).mockResolvedValue([picture('a.png')])
  holdAnswer(storage)
  show({})
    .chooseImage()
    .catch(() => {})
  await settle(59_000)
  // Progress restarts the minute: 118 seconds after the start the upload still runs, and it ends
  // one second later, 60 seconds after this call.
  sent(storage)[0]!.onProgress!(0.5)
  await settle(59_000)
  expect(loading()).toBe('上传中 50%')
  await settle(1000)
  expect([toast(), loading()]).toEqual(['上传的图片过大，请重新选择图片哦', undefined])
})

// Both limits are inclusive: 524,288,000 bytes and 600 seconds pass, one byte or 0.4 seconds more
// doesn't. The extension may be in capitals.
test.each([
  ['a.webm', 1, 1, '仅支持上传mp4和.mov格式的视频'],
  ['a.mp4', 524_288_001, 1, '视频大小不能超过500M'],
  ['a.mp4', 1, 600.4, '视频长度不能超过十分钟'],
  ['a.MOV', 524_288_000, 600, undefined],
])('a video %s of %i bytes and %d seconds', async (name, size, duration, message) => {
  // Overrides the size, as the file really holds a single byte.
  const video = Object.defineProperty(picture(name), 'size', { value: size })
  vi.mocked(chooseMedia).mockResolvedValue([video])
  vi.mocked(measureVideo).mockResolvedValue({ width: 720, height: 1280, duration })
  await show({ type: 'video' }).chooseVideo()
  expect(toast()).toBe(message)
  // A refused video must not even ask for a token. The accepted one reports its duration in
  // milliseconds, 600 s as 600000.
  expect(vi.mocked(getToken).mock.calls).toEqual(message ? [] : [['MOV', 'w720h1280d600000']])
})

test.each([
  [{}, ['a.heic'], []],
  [{ maxCount: 9, multiple: true }, ['text.png', 'b.png'], [['png', 'w200h200']]],
])('a picture that cannot be decoded is not uploaded: %o', async (props, names, uploads) => {
  vi.mocked(chooseMedia).mockResolvedValue(names.map(picture))
  // Only the first picture fails to decode. Unlike a failed upload, this doesn't end the run:
  // "b.png" is still uploaded.
  vi.mocked(measurePicture).mockRejectedValueOnce(new Error('decode'))
  await show(props).chooseImage()
  expect(toast()).toBe('抱歉，暂不支持该图片格式')
  expect(vi.mocked(getToken).mock.calls).toEqual(uploads)
})
