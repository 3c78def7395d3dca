import { expect } from '@playwright/test'
import type { Page } from '@playwright/test'
import { button } from './locators'

/** Does what a button of the sandbox's panel does; `name` is one of a section's `calls`. */
export async function callSandbox<Result>(
  page: Page,
  name: string,
  form: Record<string, string | number> = {},
) {
  const response = await page.request.post(`/sandbox/${name}`, { form })
  await expect(response).toBeOK()
  return (await response.json()) as Result
}

/** Opens the panel in a second tab. */
export async function openPanel(page: Page) {
  const panel = await page.context().newPage()
  await panel.goto('/sandbox')
  return panel
}

/** The code in the newest text message to this number. */
export async function readSmsCode(page: Page, phone: string) {
  const panel = await openPanel(page)
  const message = await panel.locator('#messages li').filter({ hasText: phone }).first().innerText()
  await panel.close()
  return /\d{6}/.exec(message.replaceAll(phone, ''))![0]
}

/** Opens the newest shared card in a new tab, logged in as the friend. */
export async function openAsFriend(page: Page, friend: string) {
  const panel = await openPanel(page)
  const opening = page.context().waitForEvent('page')
  await panel.locator('li').filter({ hasText: '打开' }).first().getByText(friend).click()
  const opened = await opening
  await button(opened, '同意').tap()
  return opened
}
