import type { Locator, Page } from '@playwright/test'

const top = '.page-frame:last-of-type'

export const topPage = (page: Page) => page.locator(top)

export const scroller = (page: Page) => topPage(page).locator('.page-scroller')

/** Leaves out the covered pages, but not the dialogs and sheets that lie outside all pages. */
const inFront = (found: Locator) => found.and(found.page().locator(`${top} *, :not(.page-frame *)`))

const byRole = (role: 'button' | 'checkbox') => (page: Page, name: string | RegExp) =>
  inFront(page.getByRole(role, { name, exact: true }))

export const button = byRole('button')

export const checkbox = byRole('checkbox')

export const dialog = (page: Page) => inFront(page.getByRole('dialog'))

export const field = (page: Page, placeholder: string) =>
  inFront(page.getByPlaceholder(placeholder))

/** A tab of the home page's foot bar. */
export const tab = (page: Page, name: string) =>
  page.getByRole('navigation').getByRole('button', { name })

export const cartLine = (page: Page, title: string) =>
  topPage(page).locator('.sku-cart').filter({ hasText: title })
