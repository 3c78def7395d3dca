import { service } from '@/framework'

/** The permission to upload one file. Every field is sent along with the file. */
export interface UploadToken {
  token: string
  filePath: string
  /** `domain + filePath` is the URL of the uploaded file. */
  domain: string
}

/** `rulePath` encodes the file's size: w750h1334, or w720h1280d12500 for a video. */
export const getToken = (extension: string, rulePath = '') =>
  service.get<UploadToken>({
    url: '/pym-common/api/qiniu/upload/update/token',
    data: { extension, rulePath },
    needsData: true,
  })
