/*
 * Reads and changes an account's notification switches. Only the disabled keys are stored, by uid,
 * so an account without an entry has everything on, and so does a switch that is added later.
 */
import type {
  PushSwitch,
  requestPushConfig,
  requestPushConfigEdit,
} from '@/service/customer-service'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'

/**
 * `configKey` is what gets stored, so renaming one would turn it on again for those who had
 * disabled it.
 */
const switches: Omit<PushSwitch, 'configEnable'>[] = [
  { configKey: 'order', configTitle: '订单动态', configDesc: '发货、签收与售后进度' },
  { configKey: 'activity', configTitle: '活动优惠', configDesc: '限时抢购、优惠券与会员活动' },
  { configKey: 'live', configTitle: '直播提醒', configDesc: '关注的直播间开播时通知您' },
]

/** The keys of the disabled notifications, by uid. */
const disabledKeys = table('disabledPushes', (): Record<number, string[]> => ({}))

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/user/push_config/get'({
    world,
    account,
  }: Call): Answer<typeof requestPushConfig> {
    const off = disabledKeys(world)[account.uid] ?? []
    const configList = switches.map((row) => ({
      ...row,
      configEnable: off.includes(row.configKey) ? 0 : 1,
    }))
    return [{ configGroup: '消息推送', configList }]
  },

  'POST /pym-user/api/auth/user/push_config/edit'(
    call: Call<Pick<PushSwitch, 'configKey' | 'configEnable'>>,
  ): Answer<typeof requestPushConfigEdit> {
    const { configKey, configEnable } = call.fields
    // Refused before anything is written, so the table holds only known keys.
    if (!switches.some((row) => row.configKey === configKey)) throw new Refusal('没有这项推送')
    const all = disabledKeys(call.world)
    // Taking the key out first keeps it from being stored twice when it is disabled again.
    // Enabling it stores the list without it.
    const others = (all[call.account.uid] ?? []).filter((key) => key !== configKey)
    all[call.account.uid] = configEnable ? others : [...others, configKey]
    return true
  },
}
