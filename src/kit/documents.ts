import { download } from './album'
import { host } from './host'
import { chooseFiles } from './media'

/** Undefined when the user cancels. A chooser may offer other types too, so check the file. */
export async function chooseDocument(extensions: string[]): Promise<File | undefined> {
  const [file] = await chooseFiles({ accept: extensions.map((one) => `.${one}`).join(',') })
  return file
}

/** Rejects when the phone's viewer can't show it. Without a host it is a download. */
export async function openDocument(file: Blob, name: string) {
  if (host.openDocument) await host.openDocument(file, name)
  else download(file, name)
}
