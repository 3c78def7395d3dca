import { service } from '@/framework'

/** The permission to store one file. Every field goes to the storage with the file. */
export interface UploadToken {
  token: string
  filePath: string
  /** Followed by the path it is the address of the stored file. */
  domain: string
}

/** The rule path holds the file's measures: w750h1334, or w720h1280d12500 for a video. */
export const getToken = (extension: string, rulePath = '') =>
  service.get<UploadToken>({
    url: '/pym-common/api/qiniu/upload/update/token',
    data: { extension, rulePath },
  })
