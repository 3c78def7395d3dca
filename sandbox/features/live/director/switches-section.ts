/*
 * Shows a room's atmosphere settings as one form of number inputs and stores what comes back. A
 * change to an input submits the form to `live-atmosphere`, which updates the directed room and
 * pushes the whole `atmosphere` object. `ATMOSPHERE_FIELDS` drives both the form and the reading
 * of it, so the two agree on the names.
 */
import type { LiveAtmosphere } from '@/service/live'
import { ATMOSPHERE_FIELDS } from '@/service/live/codes'
import { html } from '../../../html.ts'
import type { Section } from '../../../panel/feature.ts'
import { pushEvent } from '../chat/push.ts'
import { directedRoom, roomCalls } from './controls.ts'

/**
 * Being keyed by `LiveAtmosphere`, the record fails to compile until a newly added setting has a
 * label.
 */
const labels: Record<keyof LiveAtmosphere, string> = {
  isShareLiveBubble: '分享气泡',
  isFollowAnchorBubble: '关注气泡',
  isEnterProductBubble: '购买气泡',
  isFollowComment: '关注消息',
  isJoinLive: '进入消息',
  isOrderComment: '下单消息',
  isShareComment: '分享消息',
  isShareJoinComment: '通过分享进入的消息',
  isProductAtmosphere: '热卖与库存提示',
  salesThreshold: '热卖的最低销量',
  inventoryThreshold: '库存提示的最高库存',
  salesThresholdMultiplier: '销量里程碑的间隔',
  isCommentNotice: '热评',
  commentThreshold: '热评的最少条数',
  isExplanation: '观众可关闭讲解卡片',
  isAnonymousEnabled: '昵称打码',
}

export const switchesSection: Section = {
  title: '导播台：氛围开关',

  show(world) {
    const { atmosphere } = directedRoom(world)
    // The name decides the range: a field starting with `is` is a switch from 0 to 1, the others
    // are amounts up to 999,999.
    const rows = ATMOSPHERE_FIELDS.map(
      (name) =>
        html`<label
          ><small>
            <input
              type="number"
              name="${name}"
              value="${atmosphere[name]}"
              min="0"
              max="${name.startsWith('is') ? 1 : 999_999}"
            />
            ${labels[name]}
          </small></label
        >`,
    )
    return html`<p class="hint">1 为开，0 为关，修改后立即推送。</p>
      <form action="/sandbox/live-atmosphere" onchange="this.requestSubmit()">${rows}</form>`
  },

  calls: roomCalls({
    'live-atmosphere'(world, room, fields) {
      for (const name of ATMOSPHERE_FIELDS) {
        // Fields missing from the request keep their value. A blank or non-numeric input becomes
        // 0, which turns a switch off, so NaN doesn't get into the room.
        if (name in fields) room.atmosphere[name] = Number(fields[name]) || 0
      }
      pushEvent(world, room, 'atmosphere_changes', room.atmosphere)
    },
  }),
}
