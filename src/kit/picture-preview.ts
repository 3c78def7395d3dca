import { createApp } from 'vue'
import { topPage } from './pages/stack'

let calls = 0

/** Shows pictures over the whole page until the user taps or goes back. */
export async function previewPictures(pictures: string[], start = 0) {
  const page = topPage()
  const call = ++calls
  const { default: PicturePreview } = await import('./picture-preview.vue')
  // While the code loads, the user may leave the page or tap again.
  if (!pictures.length || page !== topPage() || call !== calls) return

  const container = document.createElement('div')
  const preview = createApp(PicturePreview, {
    pictures,
    start,
    onClosed() {
      preview.unmount()
      container.remove()
    },
  })
  const layer = page?.popupLayer ?? document.body
  layer.append(container)
  preview.mount(container)
}
