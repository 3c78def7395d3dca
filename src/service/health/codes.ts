/** The `remindState` of a programme's goods. */
export const REMIND_STATE = { NOT_OFFERED: 0, NOT_BOOKED: 1, BOOKED: 2 } as const

/** The values of `status` for goods that are not on the shelf. */
export const OFF_SHELF_STATUSES = [10, 15, 40]

interface Choice {
  label: string
  value: number
}

export const queryActiveStates = (): Choice[] => [
  { label: '未开始', value: 10 },
  { label: '预热中', value: 11 },
  { label: '进行中', value: 20 },
  { label: '已结束', value: 30 },
]

export const queryActiveRules = (): Choice[] => [
  { label: '按减重量', value: 1 },
  { label: '按减重率', value: 2 },
  { label: '按打卡天数', value: 3 },
  { label: '按签到总数', value: 4 },
]

const labelOf = (choices: Choice[], wanted: number | string) =>
  choices.find(({ value }) => value === Number(wanted))?.label

export const queryActiveStateLabel = (state: number | string) => labelOf(queryActiveStates(), state)

export const queryActiveRuleLabel = (rule: number | string) => labelOf(queryActiveRules(), rule)
