import type { Feature } from '../../panel/feature.ts'
import { cardSection } from './cards-section.ts'
import { messageSection } from './messages-section.ts'
import { phoneSection } from './phone-section.ts'

export const feature: Feature = {
  title: '手机与消息',
  order: 1,
  sections: { messages: messageSection, cards: cardSection, phone: phoneSection },
}
