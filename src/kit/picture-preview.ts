import { createApp } from 'vue'
import { topPage } from './pages/stack'
import PicturePreview from './picture-preview.vue'

/** Shows pictures over the whole page until the user taps or goes back. */
export function previewPictures(pictures: string[], start = 0) {
  if (!pictures.length) return
  const container = document.createElement('div')
  const preview = createApp(PicturePreview, {
    pictures,
    start,
    onClosed() {
      preview.unmount()
      container.remove()
    },
  })
  const layer = topPage()?.popupLayer ?? document.body
  layer.append(container)
  preview.mount(container)
}
