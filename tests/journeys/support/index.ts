/**
 * Journeys import `test` and `expect` from here. Each runs with a sandbox world of its own, and
 * fails on a script error in any of its tabs unless it calls `expectError(/text/)`.
 *
 *   test('…', async ({ page, expectError }) => {
 *     const restore = await failRoute(page, '/cart/list/v2')
 *     await page.goto('/?os=ios&as=6022#/pages/product/detail?productId=1001')
 *     await button(page, '加入购物车').tap()
 *     await button(page, '立即购买').tap()
 *     await swipe(page, { x: 195, y: 600 }, { y: -400 })
 *   })
 */
export { expect } from '@playwright/test'
export type { Locator, Page, Request, Route } from '@playwright/test'
export { test } from './test'
export { button, cartLine, checkbox, dialog, field, scroller, tab, topPage } from './locators'
export { logIn } from './log-in'
export { answerRoute, delayRoute, failRoute, holdRoute, refuseRoute } from './network'
export { appModules } from './app-modules'
export { callSandbox, openAsFriend, openPanel, readSmsCode } from './sandbox'
export { typePassword } from './keypad'
export { swipe, tapAt, tapOn, touch } from './touch'
