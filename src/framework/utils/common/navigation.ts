import { back, pageBelow, push, relaunch } from '@/kit/pages/stack'

export const $push = push

export const $back = (delta?: number) => back(delta)

export const $reLaunch = () => relaunch('/pages/index/index')

/** Goes back and hands a value to a method of the page below, when that page has one. */
export function $setPrePageData(method: string, value?: unknown) {
  const below = pageBelow()
  if (!below) return console.error('$setPrePageData没有获取到上一个页面')
  if (back()) void below.call(method, value)
}

/** The app has no page that must behave differently as the first of the stack. */
export const $checkFirstPage = (_path?: string) => false
