/*
 * Words a member task for the card and the detail page: its state, its condition and its period.
 * Lookup tables hold the wording, and each function supplies a fallback for a value that its table
 * lacks.
 */
import { date } from '@/framework/utils/date'
import { isCompleted, LONG_TERM_TASK, TASK_MATTER, TASK_PERIOD } from '@/service/task'
import type { MemberTask } from '@/service/task'

/** The card and the detail page word a task differently. */
type Screen = 'card' | 'detail'

/** Indexed by `TASK_CYCLE`. */
const statePrefixes = ['', '今日', '本周', '本月']
const conditionPrefixes = ['', '每日', '每周', '每月']

/** Indexed by `TASK_TAB`. */
const tabStates = ['待开始', '未完成', '已完成', '已结束']

const matters: Record<number, Record<Screen, string>> = {
  [TASK_MATTER.LOGIN]: { card: '登录', detail: '登陆' },
  [TASK_MATTER.PAID_ORDER]: { card: '支付订单', detail: '支付订单' },
  [TASK_MATTER.NEW_MEMBER]: { card: '新增直属下级', detail: '新增用户' },
  [TASK_MATTER.FIRST_ORDER]: { card: '首单', detail: '完成首单' },
  [TASK_MATTER.BROWSE]: { card: '浏览指定页面', detail: '浏览指定页面' },
  [TASK_MATTER.SHARE]: { card: '分享页面', detail: '分享页面' },
}
/**
 * For a matter missing from the table. The card then reads "每周≧3", with nothing between cycle and
 * count.
 */
const otherMatter = { card: '', detail: '浏览指定页面' }

const dateFormats = { card: 'YYYY.MM.DD', detail: 'YYYY-MM-DD' }

export function stateText(task: MemberTask, tab: number) {
  if (task.state !== TASK_PERIOD.RUNNING) return tabStates[tab]
  return (statePrefixes[task.cycle ?? 0] ?? '') + (isCompleted(task) ? '已完成' : '未完成')
}

export function conditionText({ cycle, matter, condition }: MemberTask, screen: Screen) {
  // A missing cycle reads index 0, and ?? keeps that empty prefix, where || would turn it into
  // "每月". An index outside the table, such as 9, does give "每月".
  const prefix = conditionPrefixes[cycle ?? 0] ?? '每月'
  return `${prefix}${(matters[matter] ?? otherMatter)[screen]}≧${condition}`
}

export function periodText({ taskTimeType, startTime, endTime }: MemberTask, screen: Screen) {
  if (taskTimeType === LONG_TERM_TASK) return '长期有效'
  if (!startTime || !endTime) return ''
  return [startTime, endTime].map((time) => date(time).format(dateFormats[screen])).join('~')
}
