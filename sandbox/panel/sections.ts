/*
 * Puts the panel's sections together under their names.
 */
import { accountSection } from './accounts.ts'
import { cardSection } from './cards.ts'
import { clockSection } from './clock.ts'
import { feedbackSection } from './feedback.ts'
import { logSection } from './log.ts'
import { messageSection } from './messages.ts'
import { phoneSection } from './phone.ts'
import { productSection } from './products.ts'
import { resetSection } from './reset.ts'
import type { Section } from './section.ts'
import { webPageSection } from './web-pages.ts'

/**
 * The order here is the order on the page. A name serves as element id and inside a CSS selector,
 * so it must be valid in both and mustn't start with a digit.
 */
export const sections: Record<string, Section> = {
  messages: messageSection,
  accounts: accountSection,
  products: productSection,
  cards: cardSection,
  feedback: feedbackSection,
  phone: phoneSection,
  webPages: webPageSection,
  clock: clockSection,
  reset: resetSection,
  log: logSection,
}
