import type { handleTaskReport, queryMyTaskList, queryTaskList } from '@/service/integral'
import type {
  getTasking,
  MemberTask,
  selectTaskDetail,
  selectTaskMsg,
  TaskQuery,
} from '@/service/task'
import {
  COMMUNITY_SHARE_ID,
  TASK_MATTER,
  TASK_PERIOD,
  TASK_POSITION,
  TASK_STATE,
  TASK_TAB,
} from '@/service/task-codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import { accounts } from '../account/accounts.ts'
import { TASKS } from './catalogue.ts'
import { describeTask } from './describe.ts'
import { advanceTasks } from './progress.ts'

type Report = Parameters<typeof handleTaskReport>[0]

const SHOWN_ON_MINE_TAB = 2

const tasksAt = ({ world, account }: Call<unknown>, position: number) =>
  TASKS.filter((task) => Number(position) === TASK_POSITION.POINTS_HOME || task.isOnMineTab).map(
    (task) => describeTask(world, task, account.uid),
  )

const hasNotEnded = ({ state }: MemberTask) => state !== TASK_PERIOD.ENDED

function tabOf({ state, taskState }: MemberTask) {
  if (state === TASK_PERIOD.COMING) return TASK_TAB.NOT_STARTED
  if (state === TASK_PERIOD.ENDED) return TASK_TAB.ENDED
  return taskState === TASK_STATE.DONE ? TASK_TAB.DONE : TASK_TAB.TO_DO
}

/** A share counts for the sharer, when somebody else opens it. */
function reportShare({ world, account, fields }: Call<Report>) {
  const sharer = accounts(world).find(({ uid }) => uid === Number(fields.fromUid))
  if (!sharer || sharer === account) return
  advanceTasks(world, sharer.uid, ({ shareId }) => shareId === COMMUNITY_SHARE_ID)
}

export const endpoints: Endpoints = {
  'GET /pym-moments/api/auth/member_tasks/display'(call: Call): Answer<typeof getTasking> {
    const running = tasksAt(call, TASK_POSITION.MINE).filter(
      ({ state }) => state === TASK_PERIOD.RUNNING,
    )
    return {
      displayList: running
        .slice(0, SHOWN_ON_MINE_TAB)
        .map((task) => ({ ...task, description: task.subheading })),
      hasComplete: running.some(({ taskState }) => taskState === TASK_STATE.DONE),
    }
  },

  'POST /pym-moments/api/auth/member_tasks/center'(
    call: Call<TaskQuery & { status: number }>,
  ): Answer<typeof selectTaskMsg> {
    const { showPosition, status } = call.fields
    const tasks = tasksAt(call, showPosition).filter((task) => tabOf(task) === Number(status))
    return pageOf(tasks, call.fields)
  },

  'GET /pym-moments/api/auth/member_tasks/detail'({
    world,
    account,
    fields,
  }: Call): Answer<typeof selectTaskDetail> {
    const task = TASKS.find(({ id }) => id === Number(fields.taskId))
    if (!task) throw new Refusal('任务不存在')
    return describeTask(world, task, account.uid)
  },

  'GET /pym-moments/api/auth/member_tasks/my/task/list': (
    call: Call,
  ): Answer<typeof queryMyTaskList> => tasksAt(call, TASK_POSITION.POINTS_HOME).filter(hasNotEnded),

  'POST /pym-moments/api/auth/member_tasks/my/task/page'(
    call: Call<TaskQuery>,
  ): Answer<typeof queryTaskList> {
    const tasks = tasksAt(call, call.fields.showPosition).filter(hasNotEnded)
    return { list: pageOf(tasks, call.fields).list, page: call.fields.pageNum }
  },

  'POST /pym-moments/api/auth/member_tasks/complete/report'(
    call: Call<Report>,
  ): Answer<typeof handleTaskReport> {
    const { matter, busObj } = call.fields
    if (matter === TASK_MATTER.SHARE) return reportShare(call)
    if (matter !== TASK_MATTER.BROWSE) throw new Refusal('该任务不能上报')
    advanceTasks(
      call.world,
      call.account.uid,
      (task) => task.matter === matter && task.id === Number(busObj),
    )
  },
}
