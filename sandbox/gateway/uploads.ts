/*
 * Hands out a token and a new file path for one upload, and notes the pair in the world's open
 * uploads.
 */
import { randomUUID } from 'node:crypto'
import type { UploadToken } from '@/service/upload'
import { settings } from '../settings.ts'
import { openUploads } from '../uploads.ts'
import { Refusal } from './call.ts'
import type { Call, Endpoints } from './call.ts'

const stored = /^(jpe?g|png|gif|webp|heic|mp4|mov)$/i
/**
 * Matches w750h1000 or w750h1000d12 as a whole, so no slash can get into the path; anything else
 * goes to the folder any.
 */
const measures = /^w\d+h\d+(d\d+)?$/

export const uploads: Endpoints = {
  'GET /pym-common/api/qiniu/upload/update/token'({ fields, world }: Call): UploadToken {
    const { extension = '', rulePath = '' } = fields
    if (!stored.test(extension)) throw new Refusal('不支持该文件格式')
    const folder = measures.test(rulePath) ? rulePath : 'any'
    const filePath = `${settings.VITE_IMAGE_SIZED_FOLDER}/${folder}/${randomUUID()}.${extension}`
    const token = randomUUID()
    openUploads(world)[token] = filePath
    return { token, filePath, domain: `${settings.VITE_IMAGE_HOST}/` }
  },
}
