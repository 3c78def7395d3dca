import { table } from '../../world.ts'
import type { Call } from '../../gateway/call.ts'

/** The goods whose start each user wants to be reminded of. */
const reminders = table('reminders', (): Record<number, number[]> => ({}))

export function addReminder({ world, account }: Call<unknown>, goodsId: number) {
  const goods = (reminders(world)[account.uid] ??= [])
  if (!goods.includes(goodsId)) goods.push(goodsId)
}

export const isReminded = ({ world, visitor }: Call<unknown>, goodsId: number): number =>
  Number(!!visitor && !!reminders(world)[visitor.uid]?.includes(goodsId))
