import { accountSection } from './accounts.ts'
import { clockSection } from './clock.ts'
import { logSection } from './log.ts'
import { messageSection } from './messages.ts'
import { phoneSection } from './phone.ts'
import { resetSection } from './reset.ts'
import type { Section } from './section.ts'

export const sections: Record<string, Section> = {
  messages: messageSection,
  accounts: accountSection,
  phone: phoneSection,
  clock: clockSection,
  reset: resetSection,
  log: logSection,
}
