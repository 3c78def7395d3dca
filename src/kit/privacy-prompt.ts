import { createApp } from 'vue'
import { device } from './device'
import { storage } from './storage'

export interface PrivacyRecord {
  version: string
  title: string
  /** Paragraphs of plain text and links. */
  message: (string | PrivacyLink)[][]
  buttonAccept: string
  buttonRefuse: string
}

export interface PrivacyLink {
  text: string
  url: string
}

const acceptedKey = 'privacy-accepted'

/** Android phones ask at the first start. Resolves when the user has accepted, now or before. */
export async function askPrivacy(record: PrivacyRecord, open: (link: PrivacyLink) => void) {
  const accepted = storage.get(acceptedKey) === record.version
  if (accepted || device.os !== 'android') return

  const { default: PrivacyPrompt } = await import('./privacy-prompt.vue')
  await new Promise<void>((resolve) => {
    const container = document.createElement('div')
    const layer = createApp(PrivacyPrompt, {
      record,
      open,
      onAccept() {
        storage.set(acceptedKey, record.version)
        resolve()
      },
      onClosed() {
        layer.unmount()
        container.remove()
      },
    })
    document.body.append(container)
    layer.mount(container)
  })
}
