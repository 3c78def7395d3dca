import type { MemberTask } from '@/service/task'
import { LONG_TERM_TASK, TASK_PERIOD, TASK_REWARD, TASK_STATE } from '@/service/task-codes'
import { topicLink } from '../../links.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { describePrize } from '../prizes/prize.ts'
import type { Task } from './catalogue.ts'
import { periodOf, timesDone } from './progress.ts'

const DATED_TASK = 1

function rewardFields(world: World, { prize }: Task) {
  const { desc, img, num } = describePrize(world, prize)
  const fields = {
    points: { reward: TASK_REWARD.POINTS, points: num },
    gift: { reward: TASK_REWARD.GIFT, giftTitle: desc, giftCover: img },
    coupon: { reward: TASK_REWARD.COUPON, couponTitle: desc },
  }
  return { ...fields[prize.type], taskImg: img, subheading: `完成得${desc}` }
}

export function describeTask(world: World, task: Task, uid: number): MemberTask {
  const { id, name, description, matter, cycle, condition, shareId, topic } = task
  const { state, start, end } = periodOf(world, task)
  const completionTimes = timesDone(world, task, uid)
  const progress = completionTimes < condition ? TASK_STATE.TO_DO : TASK_STATE.DONE
  return {
    id,
    name,
    description,
    matter,
    cycle,
    condition,
    completionTimes,
    state,
    taskState: state === TASK_PERIOD.COMING ? TASK_STATE.NOT_STARTED : progress,
    taskTimeType: start ? DATED_TASK : LONG_TERM_TASK,
    ...(start && { startTime: shopTime(start), endTime: shopTime(end) }),
    jump: topic && topicLink(topic),
    shareId,
    ...rewardFields(world, task),
  }
}
