import { createApp } from 'vue'
import type { PrivacyLink } from '@/kit/privacy-prompt'
import AgreementSheet from './agreement-sheet.vue'

/** Works without the app, which starts only when the user has accepted. */
export function showAgreement(agreement: PrivacyLink) {
  const place = document.createElement('div')
  const sheet = createApp(AgreementSheet, {
    agreement,
    onClosed() {
      sheet.unmount()
      place.remove()
    },
  })
  document.body.append(place)
  sheet.mount(place)
}
