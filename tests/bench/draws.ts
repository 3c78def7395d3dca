import type { Page } from '@playwright/test'
import { frameTime, open, rest } from './phone.ts'

/** Repeats the first answer of a request that would otherwise use up the account's chances. */
function answerOnce(path: string) {
  let answer: unknown
  return (page: Page) =>
    page.route(`**${path}*`, async (route) => {
      answer ??= await (await route.fetch()).json()
      await route.fulfill({ json: answer })
    })
}

const answerSpin = answerOnce('/lottery/start')
const answerNumber = answerOnce('/lucky_bag_lottery/lottery')

const tapText = (page: Page, name: RegExp) => page.getByRole('button', { name }).last().click()

/** The frame times while the lottery's light runs and while a lucky number rolls in. */
export async function draws(page: Page) {
  await Promise.all([answerSpin(page), answerNumber(page)])

  await open(page, '/sp-user/user/trantabledraw?lotteryId=3')
  await tapText(page, /立即抽奖/)
  const light = await frameTime(page, 300)

  await open(page, '/sp-marketing/blessing-bag/index?id=1')
  await tapText(page, /剩余机会/)
  await rest(page)
  await tapText(page, /抽取红包编号/)
  return { 'lottery, frame (ms)': light, 'lucky number, frame (ms)': await frameTime(page, 150) }
}
