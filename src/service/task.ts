import { service } from '@/framework'

export const TASK_MATTER = { LOGIN: 1, PAID_ORDER: 2 } as const

export interface MemberTask {
  id: number
  name: string
  description?: string
  /** What counts: 1 a login, 2 a paid order, 3 a new member, 4 the first order, 5 a visit, 6 a share. */
  matter: number
  /** How many times the task has to be done. */
  condition: number
  /** How many times it has been done. */
  completionTimes?: number
}

export interface TasksOnShow {
  displayList?: MemberTask[]
  hasComplete?: boolean
}

/** The tasks that the user sees without opening the task centre. */
export const getTasking = (data: object) =>
  service.get<TasksOnShow | null>({ url: '/pym-moments/api/auth/member_tasks/display', data })
