import type { Page } from '@playwright/test'
import { button } from './locators'

/**
 * Enters a pay password without touch events. On a busy machine, one of several quick taps on a
 * keypad that is still sliding in can be lost, and the journey would only fail much later.
 */
export async function typePassword(page: Page, digits: string) {
  for (const digit of digits) await button(page, digit).dispatchEvent('click')
}
