import type { UserPoints } from '@/service/user/user'
import type { Call, Endpoints } from './call.ts'

export const points: Endpoints = {
  'POST /pym-user/api/auth/user/points': ({ account }: Call): UserPoints => account.points,

  'GET /pym-user/api/auth/user/points/rule': (): string =>
    '<p>购物、签到和完成任务都可获得积分，积分可在积分商城兑换好物。</p>',
}
