import { createApp } from 'vue'
import { topPage } from './pages/stack'

/** Shows pictures over the whole page until the user taps or goes back. */
export async function previewPictures(pictures: string[], start = 0) {
  const page = topPage()
  const { default: PicturePreview } = await import('./picture-preview.vue')
  if (!pictures.length || page !== topPage()) return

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
