/*
 * Answers the member task request with the same two tasks for every caller, building the list anew
 * each time so that no answer shares objects with another.
 */
import type { getTasking, MemberTask } from '@/service/task'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'

const tasks = (): MemberTask[] => [
  { id: 1, name: '本周下一单', description: '完成得 50 积分', matter: 2, condition: 1 },
  {
    id: 2,
    name: '连续签到三天',
    description: '已得 20 积分',
    matter: 1,
    condition: 3,
    completionTimes: 3,
  },
]

export const endpoints: Endpoints = {
  'GET /pym-moments/api/auth/member_tasks/display': (_call: Call): Answer<typeof getTasking> => ({
    displayList: tasks(),
    hasComplete: true,
  }),
}
