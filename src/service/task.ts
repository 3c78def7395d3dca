import { service } from '@/framework'

export * from './task-codes'

export interface MemberTask {
  id: number
  name: string
  description?: string
  /** A `TASK_MATTER`: what counts as one completion. */
  matter: number
  /** How many times the task has to be done. */
  condition: number
  /** How many times it has been done. */
  completionTimes?: number | null
  /** A `TASK_CYCLE`, after which the count starts again. */
  cycle?: number | null
  /** A `TASK_PERIOD`. */
  state?: string
  /** A `TASK_STATE`. */
  taskState?: number
  startTime?: string
  endTime?: string
  /** `LONG_TERM_TASK` for a task without dates. */
  taskTimeType?: number
  /** A `TASK_REWARD`. */
  reward?: number
  points?: number
  giftTitle?: string
  giftCover?: string
  couponTitle?: string
  /** The page to browse, as JSON text of a link. */
  jump?: string
  /** The topic to share, or `COMMUNITY_SHARE_ID`. */
  shareId?: string | number
  taskImg?: string
  subheading?: string
}

export const isCompleted = ({ completionTimes, condition }: MemberTask) =>
  Number(completionTimes ?? 0) >= condition

export interface TaskQuery {
  /** A `TASK_POSITION`. */
  showPosition: number
  pageNum: number
  pageSize: number
}

export interface TasksOnShow {
  displayList?: MemberTask[]
  hasComplete?: boolean
}

/** The tasks that the user sees without opening the task centre. */
export const getTasking = (data: object) =>
  service.get<TasksOnShow | null>({ url: '/pym-moments/api/auth/member_tasks/display', data })

/** `status` is a `TASK_TAB`. */
export const selectTaskMsg = (data: TaskQuery & { status: number }) =>
  service.postJson<{ list: MemberTask[]; total?: number } | null>({
    url: '/pym-moments/api/auth/member_tasks/center',
    data,
  })

export const selectTaskDetail = (taskId: number) =>
  service.get<MemberTask | null>({
    url: '/pym-moments/api/auth/member_tasks/detail',
    data: { taskId },
  })
