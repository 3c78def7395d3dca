/*
 * Simulates the live square: its entry on the home page, the room on air and a fixed list of
 * sample rooms. One stored mode drives the entry. The panel buttons set it, and the endpoints for
 * the entry and the current room read it at each request. The room list does not depend on the
 * mode.
 */
import type { getLiveRoomId } from '@/service/home/live'
import type { getLiveFlag, getliveList } from '@/service/live-square'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { picture } from '../../pictures.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { action } from '../live/director/controls.ts'

const STATE = { LIVING: 101, UPCOMING: 102, ENDED: 103 }

const modes: Record<string, string> = {
  off: '不显示入口',
  idle: '显示入口',
  living: '显示入口，正在直播',
}

/**
 * The entry stays hidden until a panel button picks another mode.
 */
const square = table('liveSquare', () => ({ mode: 'off' }))

/**
 * The fifth value is the replay state, given just for ended rooms and undefined for the others.
 * Position sets the room number, so the room on air must stay first to match `livingRoomId`.
 */
const samples = [
  ['春日好气色 香氛彩妆专场', '可可带你挑一支春天的口红', 'dressing-table', STATE.LIVING],
  ['周末出逃计划', '帆布托特、草帽与墨镜，周六晚八点见', 'picnic', STATE.UPCOMING],
  ['通勤包里装什么', '一周不重样的随身好物', 'bag-contents', STATE.ENDED, 0],
  ['慢下来的一杯咖啡', '手作杯碟与清晨的十分钟', 'morning-coffee', STATE.ENDED, 1],
] as const

/**
 * The samples are numbered upwards from here, 21 to 24.
 */
export const firstRoomId = 21

/**
 * Both "idle" and "living" show the entry. "idle" answers with flag 1 and no room, "living" with
 * flag 1 and room "21".
 */
export const hasSquareEntry = (world: World) => square(world).mode !== 'off'

const livingRoomId = (world: World) => (square(world).mode === 'living' ? String(firstRoomId) : '')

export const squareSection: Section = {
  title: '直播广场（首页入口）',
  // The keys of `modes` are sent back by the buttons as the new mode, so a key added there gets
  // its button without further work.
  show: (world) =>
    html`<p class="hint">
        现在：${modes[square(world).mode]}。登录后刷新首页可见；节日装扮的悬浮窗会盖过它。
      </p>
      ${Object.entries(modes).map(([mode, label]) => action(label, 'live-square', { mode }))}`,
  calls: { 'live-square': (world, { mode = 'off' }) => void (square(world).mode = mode) },
}

export const endpoints: Endpoints = {
  'GET /pym-common/api/wx/get_live_room': ({ world }): Answer<typeof getLiveRoomId> =>
    livingRoomId(world),

  'POST /pym-common/api/auth/wx/v2/live_float_flag': ({ world }): Answer<typeof getLiveFlag> => ({
    flag: Number(hasSquareEntry(world)),
    roomId: livingRoomId(world),
  }),

  'POST /pym-common/api/auth/wx/get_live_list': (): Answer<typeof getliveList> =>
    samples.map(([liveTitle, liveIntroduce, cover, wechatLiveState, wechatReplayState], index) => ({
      liveRoomId: firstRoomId + index,
      liveTitle,
      liveIntroduce,
      liveImgUrl: picture(`scenes/${cover}.webp`),
      wechatLiveState,
      wechatReplayState,
    })),
}
