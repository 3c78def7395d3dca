/*
 * Carries out the picture and video operations that a query string names, such as
 * `imageView2/1/w/300/h/100`. The part before the first slash selects the operation, which then
 * reads its own options from the same string. The reply holds either picture bytes or JSON, and
 * the source file is only read.
 */
import { existsSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import sharp from 'sharp'
import type { FitEnum, FormatEnum } from 'sharp'
import { json } from './http.ts'
import type { Reply } from './http.ts'
import { measureVideo } from './video.ts'

/** The fit for each `imageView2` mode; other modes use "inside". */
const fits: Record<string, keyof FitEnum> = { 1: 'cover', 3: 'outside', 4: 'outside', 5: 'cover' }

const processes: Record<string, (file: string, query: string) => Promise<Reply>> = {
  imageView2: resize,
  vframe: takeFrame,
  imageInfo: measurePicture,
  avinfo: describeVideo,
}

/** Runs the operation that the query names; undefined if it names none. */
export const processPicture = (file: string, query: string): Promise<Reply> | undefined =>
  processes[query.split('/')[0]!]?.(file, query)

/**
 * Takes what follows the name, up to the next slash: for `w` in `imageView2/1/w/300/h/100` the
 * rest is `300/h/100`, which gives `300`. A missing option gives undefined.
 */
const readOption = (query: string, name: string) => query.split(`/${name}/`)[1]?.split('/')[0]

/**
 * A missing or unreadable number becomes NaN, which like 0 turns into undefined, so sharp derives
 * that side from the other one.
 */
const readSize = (query: string, name: string) => Number(readOption(query, name)) || undefined

const open = async (file: string) => sharp(await readFile(file))

const standInFrame = join(import.meta.dirname, 'pictures/picture/video/live-style-720.webp')

/** A sample video's first frame is stored beside it; uploaded videos all get the same stand-in. */
function takeFrame(video: string, query: string): Promise<Reply> {
  const frame = video.replace(/\.\w+$/, '.webp')
  // The query still begins with `vframe/jpg`, and `jpg` is no key of `fits`, so a frame is fitted
  // "inside" its size.
  return resize(existsSync(frame) ? frame : standInFrame, `${query}/format/jpg`)
}

async function describeVideo(file: string): Promise<Reply> {
  const video = await readFile(file)
  return json({ streams: [measureVideo(video)], format: { size: String(video.length) } })
}

async function resize(file: string, query: string): Promise<Reply> {
  const image = await open(file)
  const fit = fits[query.split('/')[1]!] ?? 'inside'
  const format = readOption(query, 'format')
  // Only "inside" refuses to enlarge: a width of 9000 leaves a picture of 1053 pixels as it is,
  // while "cover" and "outside" would scale it up.
  image.resize({
    width: readSize(query, 'w'),
    height: readSize(query, 'h'),
    fit,
    withoutEnlargement: fit === 'inside',
  })
  // JPEG has no transparency; without this, clear areas would come out black.
  if (format === 'jpg') image.flatten({ background: 'white' })
  if (format) image.toFormat(format as keyof FormatEnum)
  const { data, info } = await image.toBuffer({ resolveWithObject: true })
  return { headers: { 'content-type': `image/${info.format}` }, body: data }
}

async function measurePicture(file: string): Promise<Reply> {
  const { width, height, size, format } = await (await open(file)).metadata()
  return json({ width, height, size, format })
}
