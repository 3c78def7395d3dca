import { back, pageBelow, push, relaunch } from '@/kit/pages/stack'

export const $push = push

export const $back = (delta?: number) => back(delta)

export const $reLaunch = () => relaunch('/pages/index/index')

/** Goes back and calls `method` of the previous page with the value, if that page has it. */
export function $setPrePageData(method: string, value?: unknown) {
  const below = pageBelow()
  if (!below) return console.error('$setPrePageData没有获取到上一个页面')
  if (back()) void below.call(method, value)
}

/** Always false: no page of the app behaves differently at the bottom of the stack. */
export const $checkFirstPage = (_path?: string) => false
