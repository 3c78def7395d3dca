/*
 * Uploads a file in two steps: it fetches a token for the file's extension, then posts the file
 * with that token to the upload address. The resulting URL comes from the token's domain and path,
 * not from the response. Both upload functions end in `send`, which shows a toast for a failure
 * and then throws `quietFailure`.
 */
import { quietFailure } from '@/framework/hooks'
import { $toast } from '@/framework/utils/common'
import { showLoading } from '@/kit/feedback'
import { request } from '@/kit/http'
import { getToken } from '@/service/upload'
import type { UploadToken } from '@/service/upload'

const tooLarge = '上传的图片过大，请重新选择图片哦'

interface Sending {
  signal?: AbortSignal
  networkFailureText?: string
  onProgress?(share: number): void
}

/** Resolves with the URL of the uploaded file. A failure shows its own toast. */
export async function uploadFile(
  file: File,
  rulePath: string,
  signal?: AbortSignal,
  networkFailureText?: string,
): Promise<string> {
  const permission = await getToken(extensionOf(file.name), rulePath)
  // `getToken` doesn't receive the signal, so an abort during that call takes effect here, before
  // the loading indicator appears.
  if (signal?.aborted) throw quietFailure

  const loading = showLoading('上传中')
  // Rounding down keeps 100% for a share of 1: 0.999 still shows 99%.
  const onProgress = (share: number) => (loading.title = `上传中 ${Math.floor(share * 100)}%`)
  return send(file, permission, { signal, networkFailureText, onProgress }).finally(loading.hide)
}

/** Like `uploadFile`, for a file that the user isn't waiting for. */
export const uploadInBackground = async (file: File) =>
  send(file, await getToken(extensionOf(file.name)))

async function send(file: File, permission: UploadToken, options: Sending = {}) {
  const { signal, networkFailureText = tooLarge, onProgress } = options
  const { status, text } = await request({
    url: import.meta.env.VITE_UPLOAD_URL,
    method: 'POST',
    headers: { Authorization: `UpToken ${permission.token}` },
    form: uploadForm(permission, file),
    signal,
    onProgress,
  })

  if (status === 200) return permission.domain + permission.filePath
  // An abort gets no toast, but the promise still rejects.
  if (!signal?.aborted) {
    // A status of 0 leaves `reason` falsy, so the network failure text is shown instead.
    const reason = status && `上传失败：${readError(text) ?? status}`
    void $toast(reason || networkFailureText)
  }
  throw quietFailure
}

/**
 * Without a dot, `lastIndexOf` gives -1 and the whole name is returned.
 */
export const extensionOf = (name: string) => name.slice(name.lastIndexOf('.') + 1)

/** The file goes last, because storage services read the other fields before they accept it. */
function uploadForm(permission: UploadToken, file: File): FormData {
  const form = new FormData()
  // `key` follows the spread, so it replaces a `key` in the permission.
  for (const [name, value] of Object.entries({ ...permission, key: permission.filePath })) {
    form.append(name, String(value))
  }
  form.append('file', file)
  return form
}

function readError(text: string): string | undefined {
  try {
    return JSON.parse(text).error
  } catch {
    return undefined
  }
}
