import { TASK_CYCLE, TASK_MATTER, TASK_PERIOD } from '@/service/task-codes'
import { day } from '../../durations.ts'
import { shopDay, startOfShopDay } from '../../shop-time.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { loggedIn } from '../account/accounts.ts'
import { memberGained } from '../account/discount-codes.ts'
import { ordersOf } from '../orders/book.ts'
import { orderPaid } from '../orders/order-events.ts'
import { creditPrize } from '../prizes/credit.ts'
import { TASKS } from './catalogue.ts'
import type { Task } from './catalogue.ts'

const firstDay = table('tasksFirstDay', (world) => startOfShopDay(now(world)))

/** The day on which the task's present cycle began. Weeks begin on Monday. */
function cycleStart({ cycle }: Task, time: number) {
  const today = shopDay(time)
  if (cycle === TASK_CYCLE.DAY) return today
  if (cycle === TASK_CYCLE.MONTH) return `${today.slice(0, 7)}-01`
  if (cycle !== TASK_CYCLE.WEEK) return ''
  return shopDay(time - ((new Date(today).getUTCDay() + 6) % 7) * day)
}

const keyOf = (world: World, task: Task, uid: number) =>
  `${uid} ${task.id} ${cycleStart(task, now(world))}`

/** By task id: what 林木 has done in the present cycle. */
const sampleTimes: Record<number, number> = { 1: 1, 4: 5, 5: 3, 6: 1, 7: 1, 12: 5 }

/** Completions by user, task and cycle. A new cycle has a new key, so it starts at 0. */
const completions = table('taskCompletions', (world): Record<string, number> =>
  Object.fromEntries(TASKS.map((task) => [keyOf(world, task, 6022), sampleTimes[task.id] ?? 0])),
)

/** By uid. Only the first login of a day counts. */
const lastLoginDays = table('lastLoginDays', (): Record<number, string> => ({}))

export const timesDone = (world: World, task: Task, uid: number) =>
  completions(world)[keyOf(world, task, uid)] ?? 0

export function periodOf(world: World, { days }: Task) {
  if (!days) return { state: TASK_PERIOD.RUNNING }
  const start = firstDay(world) + days[0] * day
  const end = firstDay(world) + (days[1] + 1) * day - 1000
  const time = now(world)
  const state =
    time < start ? TASK_PERIOD.COMING : time < end ? TASK_PERIOD.RUNNING : TASK_PERIOD.ENDED
  return { state, start, end }
}

/** Counts one completion of each running task that matches, and pays those that it finishes. */
export function advanceTasks(world: World, uid: number, matches: (task: Task) => boolean) {
  for (const task of TASKS.filter(matches)) {
    const times = timesDone(world, task, uid) + 1
    if (periodOf(world, task).state !== TASK_PERIOD.RUNNING || times > task.condition) continue
    completions(world)[keyOf(world, task, uid)] = times
    if (times === task.condition) creditPrize(world, uid, task.prize, `完成任务：${task.name}`)
  }
}

const advance = (world: World, uid: number, matter: number) =>
  advanceTasks(world, uid, (task) => task.matter === matter)

loggedIn.on((world, uid) => {
  const today = shopDay(now(world))
  if (lastLoginDays(world)[uid] !== today) advance(world, uid, TASK_MATTER.LOGIN)
  lastLoginDays(world)[uid] = today
})

memberGained.on((world, uid) => advance(world, uid, TASK_MATTER.NEW_MEMBER))

orderPaid.on((world, { uid, total }) => {
  if (!total) return
  advance(world, uid, TASK_MATTER.PAID_ORDER)
  const isFirst = ordersOf(world, uid).filter((order) => order.payTime && order.total).length === 1
  if (isFirst) advance(world, uid, TASK_MATTER.FIRST_ORDER)
})
