/*
 * Builds the panel section that chooses the directed room and controls its status, the muting of
 * everybody, its connections and the script. The handlers under `calls` change the room or the
 * `director` record, and status and muting are also pushed to the connected viewers. `show` reads
 * the same objects, so its buttons offer what differs from the current state.
 */
import { GROUP_NOTICE, LIVE_STATUS } from '@/service/live/codes'
import type { LiveStatus } from '@/service/live/codes'
import { html } from '../../../html.ts'
import type { Section } from '../../../panel/feature.ts'
import { now } from '../../../world.ts'
import type { World } from '../../../world.ts'
import { rooms } from '../book.ts'
import { pushAttribute, pushNotice, statusAttribute } from '../chat/push.ts'
import { disconnect, membersOf } from '../chat/sessions.ts'
import { groupOf } from '../room.ts'
import type { Room } from '../room.ts'
import { action, directedRoom, director, roomCalls } from './controls.ts'

const { UPCOMING, LIVING, PAUSED, ENDED, CLOSED } = LIVE_STATUS

const statusNames = {
  [UPCOMING]: '预告',
  [LIVING]: '直播中',
  [PAUSED]: '暂停',
  [ENDED]: '已结束',
  [CLOSED]: '已关闭',
}

/**
 * UPCOMING has no entry, so no button leads back to it. Object.entries turns the codes into
 * strings, hence the Number conversions further down.
 */
const changes = { [LIVING]: '开播', [PAUSED]: '暂停', [ENDED]: '结束', [CLOSED]: '强制关闭' }

/**
 * Sends the status and the muting together, so a change of either one uses the same push.
 */
const pushStatus = (world: World, room: Room) =>
  pushAttribute(world, room, 'live_status', statusAttribute(room))

function changeStatus(world: World, room: Room, status: LiveStatus) {
  // Pulls a planned start forward and leaves a past one alone: a room planned for 2000 and opened
  // at 1500 starts at 1500, and resuming it at 1800 keeps 1500.
  room.startTime = Math.min(room.startTime, now(world))
  room.status = status
  pushStatus(world, room)
  // Follows for ENDED only; after a forced close the members learn of it from the attribute alone.
  if (status === ENDED) pushNotice(world, room, { operationType: GROUP_NOTICE.DISMISSED })
}

export const roomSection: Section = {
  title: '导播台',

  show(world) {
    const room = directedRoom(world)
    const options = rooms(world).map(
      ({ id, name, status }) =>
        html`<option value="${id}" ${id === room.id ? 'selected' : ''}>
          ${id} ${name}（${statusNames[status]}）
        </option>`,
    )
    // The select submits its form on change. roomCalls resolves the chosen `liveId` first, so
    // `direct-room` receives an existing room and only stores its id.
    return html`
      <form action="/sandbox/direct-room" onchange="this.requestSubmit()">
        <select name="liveId" aria-label="直播间">
          ${options}
        </select>
      </form>
      <p class="hint">
        导播台的操作都发往这个直播间。当前 ${membersOf(world, groupOf(room)).length} 个连接。
      </p>
      ${Object.entries(changes)
        .filter(([status]) => Number(status) !== room.status)
        .map(([status, label]) => action(label, 'live-status', { status }))}
      ${action(room.isMuteAll ? '解除全员禁言' : '全员禁言', 'live-mute-all')}
      ${action('切断连接', 'live-disconnect')}
      ${action(director(world).isScriptOn ? '停止 9001 的脚本' : '运行 9001 的脚本', 'live-script')}
    `
  },

  calls: roomCalls({
    'direct-room': (world, room) => void (director(world).liveId = room.id),
    'live-status': (world, room, { status }) =>
      changeStatus(world, room, Number(status) as LiveStatus),
    'live-mute-all'(world, room) {
      room.isMuteAll = !room.isMuteAll
      pushStatus(world, room)
    },
    'live-disconnect': (world, room) => disconnect(membersOf(world, groupOf(room))),
    'live-script': (world) => void (director(world).isScriptOn = !director(world).isScriptOn),
  }),
}
