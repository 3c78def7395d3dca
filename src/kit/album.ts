import { downloadFile } from './download'
import { host } from './host'

export interface AlbumFailure {
  code: number
  message: string
}

const unreadable: AlbumFailure = { code: -1, message: '保存失败，请重试' }

/** Saves a picture or video and resolves with its location. Without a host it is a download. */
export async function saveToAlbum(address: string): Promise<string> {
  return saveDownloaded(await read(address), address)
}

/** Like `saveToAlbum`, for a file that has already been read from `address`. */
export async function saveDownloaded(file: Blob, address: string): Promise<string> {
  const name = nameOf(address, file)
  return host.saveToAlbum ? host.saveToAlbum(file, name) : download(file, name)
}

async function read(address: string): Promise<Blob> {
  try {
    return await downloadFile(address)
  } catch (error) {
    console.error('album: the file was not read', error)
    throw unreadable
  }
}

/** A blob address has no file name, so one is made up. */
const nameOf = (address: string, { type }: Blob) =>
  /[^/]+\.\w+$/.exec(address.split('?')[0]!)?.[0] ?? `${Date.now()}.${type.split('/')[1]}`

/** Downloads from a blob address: for another host's address the browser would navigate instead. */
export function download(file: Blob, name: string): string {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
  return name
}
