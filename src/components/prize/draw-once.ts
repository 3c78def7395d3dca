import type { Failure } from '@/framework/hooks'
import { $toast } from '@/framework/utils/common'
import { doOnce } from '@/utils/do-once'
import { isRefusal } from '@/utils/init-hooks'

/** A chance that is spent without an answer has a result all the same: this names where to see it. */
export async function drawOnce<Result>(
  lottery: object,
  draw: () => Promise<Result>,
  getChances: () => number,
  reload: () => Promise<unknown>,
) {
  const chances = getChances()
  async function wasDrawn() {
    await reload()
    const isSpent = getChances() < chances
    if (isSpent) void $toast('已完成抽奖，请在抽奖记录中查看结果')
    return isSpent
  }

  try {
    return await doOnce(lottery, draw, wasDrawn)
  } catch (failure) {
    if (isRefusal(failure as Failure)) void reload()
    throw failure
  }
}
