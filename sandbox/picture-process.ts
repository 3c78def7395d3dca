import { existsSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import sharp from 'sharp'
import type { FitEnum, FormatEnum } from 'sharp'
import { measureFilm } from './video.ts'
import { json } from './http.ts'
import type { Reply } from './http.ts'

/** How a picture fills the wanted size, by the mode of the request; else it fits within. */
const fits: Record<string, keyof FitEnum> = { 1: 'cover', 3: 'outside', 4: 'outside', 5: 'cover' }

const processes: Record<string, (file: string, query: string) => Promise<Reply>> = {
  imageView2: resize,
  vframe: takeFrame,
  imageInfo: measurePicture,
  avinfo: async (film) => json({ streams: [measureFilm(await readFile(film))] }),
}

/** What the text behind the address asks for; nothing when it asks for the file as it is. */
export const processPicture = (file: string, query: string): Promise<Reply> | undefined =>
  processes[query.split('/')[0]!]?.(file, query)

const readOption = (query: string, name: string) => query.split(`/${name}/`)[1]?.split('/')[0]

const readSide = (query: string, name: string) => Number(readOption(query, name)) || undefined

const open = async (file: string) => sharp(await readFile(file))

/** Lies beside the film; one that a user has sent has none. */
async function takeFrame(film: string, query: string): Promise<Reply> {
  const frame = film.replace(/\.\w+$/, '.webp')
  return existsSync(frame) ? resize(frame, `${query}/format/jpg`) : { status: 404, body: '' }
}

async function resize(file: string, query: string): Promise<Reply> {
  const image = await open(file)
  const fit = fits[query.split('/')[1]!] ?? 'inside'
  const format = readOption(query, 'format')
  image.resize({
    width: readSide(query, 'w'),
    height: readSide(query, 'h'),
    fit,
    withoutEnlargement: fit === 'inside',
  })
  if (format === 'jpg') image.flatten({ background: 'white' })
  if (format) image.toFormat(format as keyof FormatEnum)
  const { data, info } = await image.toBuffer({ resolveWithObject: true })
  return { headers: { 'content-type': `image/${info.format}` }, body: data }
}

async function measurePicture(file: string): Promise<Reply> {
  const { width, height, size, format } = await (await open(file)).metadata()
  return json({ width, height, size, format })
}
