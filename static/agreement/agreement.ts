/*
 * Shows a single agreement as a standalone page: the key in the address selects the text, and the
 * viewer is mounted only once the answer has arrived, with its title as the document's title.
 */
import { createApp } from 'vue'
import { request } from '@/kit/http'
import '@/kit/style/tokens.css'
import '@/kit/style/base.css'
import QovRichText from '@/qov-ui/rich-text.vue'
import './agreement.css'

/** Sent before the user has consented, so the request carries no client headers. */
const { text } = await request({
  url: `${import.meta.env.VITE_BASE_URL}/pym-common/api/open/agreement/detail`,
  method: 'POST',
  headers: { 'content-type': 'application/x-www-form-urlencoded' },
  body: `key=${location.search.replace('?key=', '')}`,
})

const { title, content } = JSON.parse(text).data
document.title = title
createApp(QovRichText, {
  html: content,
  onLink: (address: string) => open(address, '_blank', 'noopener'),
}).mount('#agreement')
