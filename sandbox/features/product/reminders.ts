import type { Call } from '../../gateway/call.ts'
import { table } from '../../world.ts'

/** The ids of the products with a sale reminder, by uid. */
const reminders = table('reminders', (): Record<number, number[]> => ({}))

export function addReminder({ world, account }: Call<unknown>, goodsId: number) {
  const goods = (reminders(world)[account.uid] ??= [])
  if (!goods.includes(goodsId)) goods.push(goodsId)
}

export const isReminded = ({ world, visitor }: Call<unknown>, goodsId: number): number =>
  Number(!!visitor && !!reminders(world)[visitor.uid]?.includes(goodsId))
