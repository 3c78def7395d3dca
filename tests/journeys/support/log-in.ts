/*
 * Goes through the login form from the choice of phone login to the last tap, with one password
 * for all numbers.
 */
import type { Page } from '@playwright/test'
import { button, field, topPage } from './locators'

/** Fills in the open login page. */
export async function logIn(page: Page, phone: string) {
  await button(page, '使用手机号登录').tap()
  await field(page, '请输入手机号/用户名').fill(phone)
  await field(page, '请输入密码').fill('qov123456')
  await topPage(page).getByRole('checkbox').check()
  await button(page, '登录').tap()
}
