import { saveDownloaded } from '@/kit/album'
import { downloadFile } from '@/kit/download'
import { tellSaved } from './album-permission'

export { saveDownloaded }

export interface SaveResult {
  saved: number
  failures: unknown[]
}

const defaultTypes = { image: 'image/jpeg', video: 'video/mp4' }

/** Keeps error pages out of the album, also those that come with status 200. */
export const downloadMedia = (url: string): Promise<Blob> =>
  url
    ? downloadFile(url, {
        headers: url.includes('m4v') ? { 'content-Type': 'video/mp4' } : undefined,
        accepts: ({ status, headers }) =>
          status === 200 && !headers.get('content-type')?.startsWith('text/html'),
      })
    : Promise.reject(new Error('the file has no address'))

/** Shows no message. The album goes by the file's media type, so a `kind` overrules the server's. */
export async function saveMedia(url: string, kind?: keyof typeof defaultTypes) {
  const file = await downloadMedia(url)
  const isMistyped = kind && !file.type.startsWith(kind)
  await saveDownloaded(isMistyped ? new Blob([file], { type: defaultTypes[kind] }) : file, url)
}

/** Waits until every save has ended. */
export async function endSaves(saves: Promise<unknown>[]): Promise<SaveResult> {
  const results = await Promise.allSettled(saves)
  const failures = results.flatMap((end) => (end.status === 'rejected' ? [end.reason] : []))
  return { saved: saves.length - failures.length, failures }
}

export const saveAllMedia = (urls: string[]) => endSaves(urls.map((url) => saveMedia(url)))

export function tellSavedCounts({ saved, failures }: SaveResult) {
  const failed = failures.length
  const texts = [saved && `保存成功${saved}张到相册`, failed && `保存失败${failed}张`]
  tellSaved(texts.filter(Boolean).join(','), failures)
}
