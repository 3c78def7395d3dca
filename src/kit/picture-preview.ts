import { createApp } from 'vue'
import { topPage } from './pages/stack'

/** Shows pictures over the whole page until the user taps or goes back. */
export async function previewPictures(pictures: string[], start = 0) {
  const page = topPage()
  const { default: PicturePreview } = await import('./picture-preview.vue')
  if (!pictures.length || page !== topPage()) return

  const place = document.createElement('div')
  const preview = createApp(PicturePreview, {
    pictures,
    start,
    onClosed() {
      preview.unmount()
      place.remove()
    },
  })
  frameOf(page?.view?.$el).append(place)
  preview.mount(place)
}

/** What lies in the frame of a page stays in its column and goes when it goes. */
const frameOf = (content?: Node): Element =>
  content?.parentElement?.closest('.page-frame') ?? document.body
