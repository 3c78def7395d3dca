/*
 * Gathers the sections about the phone and its messages into one panel feature. It keeps no state
 * of its own: every entry is a `Section` built elsewhere, filed under the key shown here.
 */
import type { Feature } from '../../panel/feature.ts'
import { cardSection } from './cards-section.ts'
import { messageSection } from './messages-section.ts'
import { moduleSection } from './modules-section.ts'
import { floatingWindowSection } from './floating-window.ts'
import { phoneSection } from './phone-section.ts'
import { pushSection } from './push-section.ts'

export const feature: Feature = {
  title: '手机与消息',
  order: 1,
  sections: {
    messages: messageSection,
    cards: cardSection,
    phone: phoneSection,
    'floating-window': floatingWindowSection,
    pushes: pushSection,
    modules: moduleSection,
  },
}
