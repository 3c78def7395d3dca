/*
 * Mounts `LinkedText` with a link and two pictures and checks where a tap on each leads. `clean`
 * is replaced by a function that returns its input, so the markup arrives as written here.
 */
import { expect, test, vi } from 'vitest'
import { previewPictures } from '@/kit/picture-preview'
import { addresses, element, mount, settle, tap } from '@tests/support'
import LinkedText from './linked-text.vue'

vi.mock('@/kit/picture-preview')
vi.mock('@/qov-ui/rich-text/clean', () => ({ clean: (html: string) => html }))

test('links and pictures in a rich text open on tap', async () => {
  const link = 'https://x.cn/?a=1&to=%2Fb'
  mount(LinkedText, {
    props: { html: `<a href="${link}"><b>规则</b></a><img src="/a.png"><img src="/b.png">` },
  })
  await settle()
  await tap(element('img:last-child'))
  const pictures = ['/a.png', '/b.png'].map((path) => location.origin + path)
  // The preview gets the absolute addresses of both pictures and the index of the tapped one, here
  // 1.
  expect(previewPictures).toHaveBeenCalledExactlyOnceWith(pictures, 1)

  // The tap lands on the `<b>` inside the link, so the link has to be found from a child. Its
  // address is encoded whole: its own `&` and `%2F` must survive as part of `url`.
  await tap(element('b'))
  expect(addresses()).toEqual([`/pages/richText/webview?url=${encodeURIComponent(link)}`])
})
