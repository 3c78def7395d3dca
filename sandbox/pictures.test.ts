/*
 * Calls `answerPicture` directly on the sample files, without a server, and checks picture sizes,
 * video measurements and byte ranges. The expected numbers belong to those files, so replacing a
 * sample means changing them too.
 */
import sharp from 'sharp'
import { describe, expect, it } from 'vitest'
import { answerPicture } from './pictures.ts'

const ask = (address: string, headers = {}) => {
  const [path = '', query = ''] = address.split('?')
  return answerPicture({ method: 'GET', path: `/picture/${path}`, query, headers, body: '' })
}

describe('the image host', () => {
  // Mode 1 crops to exactly 300 by 100. Mode 2 keeps the proportions, so 1053 by 678 at a width of
  // 300 becomes 193 high, and it never enlarges.
  it.each([
    ['goods/serum.webp?imageView2/1/w/300/h/100', 300, 100],
    ['wide/serum.webp?imageView2/2/w/300/h/300', 300, 193],
    ['wide/serum.webp?imageView2/2/w/9000', 1053, 678],
    ['wide/serum.webp?origin', 1053, 678],
    ['video/watch-rose.mp4?vframe/jpg/offset/0/w/360/h/360', 270, 360],
  ])('answers %s with %i by %i', async (address, width, height) => {
    const { body } = await ask(address)
    expect(await sharp(body as Buffer).metadata()).toMatchObject({ width, height })
  })

  it('measures a video', async () => {
    const { body } = await ask('video/watch-rose.mp4?avinfo')
    expect(JSON.parse(String(body)).streams[0]).toEqual({ width: 720, height: 960, duration: 6 })
    expect(JSON.parse(String(body)).format.size).toBe('798515')
  })

  // The last of 798515 bytes has the index 798514, so `bytes=798000-` yields 515 bytes, and a
  // start of 798515 lies just past the end.
  it.each([
    ['bytes=0-1', 206, 2, 'bytes 0-1/798515'],
    ['bytes=798000-', 206, 515, 'bytes 798000-798514/798515'],
    ['bytes=-100', 206, 100, 'bytes 798415-798514/798515'],
    ['bytes=798515-', 416, 0, 'bytes */798515'],
  ])('serves the range %s of a video', async (range, status, length, part) => {
    const answer = await ask('video/watch-rose.mp4', { range })
    expect(answer).toMatchObject({ status, headers: { 'content-range': part } })
    expect(answer.body).toHaveLength(length)
  })
})
