import { service } from '@/framework'
import type { MemberTask, TaskQuery } from '../task'

export const queryMyTaskList = () =>
  service.get<MemberTask[]>({
    url: '/pym-moments/api/auth/member_tasks/my/task/list',
    fallback: [],
  })

export const queryTaskList = (data: TaskQuery) =>
  service.postJson<{ list: MemberTask[]; page?: number } | null>({
    url: '/pym-moments/api/auth/member_tasks/my/task/page',
    data,
  })

/** Reports what only the app can see. For a browse task, `busObj` is the task's id. */
export const handleTaskReport = (data: {
  matter: number
  busObj: number | string
  /** For a share task: the sharer, whose task it counts for. */
  fromUid?: number | string
}) => service.postJson<unknown>({ url: '/pym-moments/api/auth/member_tasks/complete/report', data })
