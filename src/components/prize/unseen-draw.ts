import { $toast } from '@/framework/utils/common'

/** After a failed draw: if only its answer was lost, a chance is spent, and the records show the prize. */
export async function checkUnseenDraw(getChances: () => number, reload: () => Promise<unknown>) {
  const chances = getChances()
  await reload()
  if (getChances() < chances) void $toast('已完成抽奖，请在抽奖记录中查看结果')
}
