import { randomUUID } from 'node:crypto'
import type { getToken } from '@/service/upload'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { settings } from '../../settings.ts'
import { uploadTokens } from './storage.ts'

const stored = /^(jpe?g|png|gif|webp|heic|mp4|mov|pdf|docx?|pptx?)$/i
const measures = /^w\d+h\d+(d\d+)?$/

export const endpoints: Endpoints = {
  'GET /pym-common/api/qiniu/upload/update/token'({
    fields,
    world,
  }: Call): Answer<typeof getToken> {
    const { extension = '', rulePath = '' } = fields
    if (!stored.test(extension)) throw new Refusal('不支持该文件格式')
    const folder = measures.test(rulePath) ? rulePath : 'any'
    const filePath = `${settings.VITE_IMAGE_SIZED_FOLDER}/${folder}/${randomUUID()}.${extension}`
    const token = randomUUID()
    uploadTokens(world)[token] = filePath
    return { token, filePath, domain: `${settings.VITE_IMAGE_HOST}/` }
  },
}
