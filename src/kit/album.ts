import { host } from './host'

export interface AlbumFailure {
  code: number
  message: string
}

const unreadable: AlbumFailure = { code: -1, message: '保存失败，请重试' }

/** Puts a picture or video on the phone and tells where it is. Without a host it is a download. */
export async function saveToAlbum(address: string): Promise<string> {
  const file = await read(address)
  const name = nameOf(address, file)
  return host.saveToAlbum ? host.saveToAlbum(file, name) : download(file, name)
}

async function read(address: string): Promise<Blob> {
  try {
    const response = await fetch(address)
    if (response.ok) return await response.blob()
  } catch (error) {
    console.error('album: the file was not read', error)
  }
  throw unreadable
}

/** What was drawn in the app has no name of its own. */
const nameOf = (address: string, { type }: Blob) =>
  /[^/]+\.\w+$/.exec(address.split('?')[0]!)?.[0] ?? `${Date.now()}.${type.split('/')[1]}`

/** The browser must not go to the file, as it does for one of another host. */
function download(file: Blob, name: string): string {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
  return name
}
