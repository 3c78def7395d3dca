import { createApp } from 'vue'
import type { PrivacyLink } from '@/kit/privacy-prompt'
import AgreementSheet from './agreement-sheet.vue'

/** Mounts its own Vue app, because the main one starts only after the user has accepted. */
export function showAgreement(agreement: PrivacyLink) {
  const container = document.createElement('div')
  const sheet = createApp(AgreementSheet, {
    agreement,
    onClosed() {
      sheet.unmount()
      container.remove()
    },
  })
  document.body.append(container)
  sheet.mount(container)
}
