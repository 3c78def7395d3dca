/*
 * Turns viewer events into short-lived bubbles and chat system lines. `display` is the way in: it
 * drops events that come too fast, consults the two switch maps, and hands the event to
 * `addBubble`, `addSystemLine` or the caller's callback. Both lists are shallow refs, so a change
 * has to replace the array; pushing into it would not update the view.
 */
import { reactive, ref, shallowRef } from 'vue'
import { useTimer } from '@/kit/timers'
import type { LiveAtmosphere } from '@/service/live'
import { createGate } from '../../throttles'
import type { ChatBubble, ChatSystemLine } from './records'

type Switches = Map<string, keyof LiveAtmosphere | undefined>

const bubbleMsgOption: Switches = new Map([
  ['follow_anchor', 'isFollowAnchorBubble'],
  ['share_room', 'isShareLiveBubble'],
  ['open_goods_detail', 'isEnterProductBubble'],
])

export const commentMsgOption: Switches = new Map([
  ['join_room', 'isJoinLive'],
  ['share_room', 'isShareComment'],
  ['join_share_room', 'isShareJoinComment'],
  ['follow_anchor', 'isFollowComment'],
  ['buy_goods', 'isOrderComment'],
  ['want_see_goods', undefined],
])

const displayInterval = 500
const mostBubbles = 2
const slideDelay = 100
const bubbleTime = 5000
const leaveTime = 200
const mostSystemLines = 20
const keptSystemLines = 2

/** Shows what viewers do as bubbles and system lines, by the room's switches. */
export function useEventDisplay(atmosphere: () => Partial<LiveAtmosphere>) {
  const sysMsgList = shallowRef<ChatSystemLine[]>([])
  const sysChatList = shallowRef<ChatBubble[]>([])
  /** How many bubbles have slid in. */
  const sysChatLentg = ref(0)
  const [slideTimer, leaveTimer] = [useTimer(), useTimer()]
  const passes = createGate()

  function addBubble(bubble: ChatBubble) {
    // With room for two, `slice(-1)` keeps the newest bubble and drops the older. The counter
    // leaves the new bubble out at first and takes it in 100 ms later, so the bubble is in the
    // list before it counts as slid in.
    const staying = sysChatList.value.slice(1 - mostBubbles)
    sysChatLentg.value = staying.length
    sysChatList.value = [...staying, bubble]
    slideTimer.after(slideDelay, () => (sysChatLentg.value = sysChatList.value.length))
    leaveTimer.after(bubbleTime, () => {
      sysChatLentg.value = 0
      leaveTimer.after(leaveTime, () => (sysChatList.value = []))
    })
  }

  function addSystemLine(line: ChatSystemLine) {
    const lines = [...sysMsgList.value, line]
    // The twenty-first line cuts the list to its last two; it is not a sliding window of twenty.
    sysMsgList.value = lines.length > mostSystemLines ? lines.slice(-keptSystemLines) : lines
  }

  /** `showAsComment` shows an event that has no switch. */
  function display(line: ChatSystemLine, showAsComment: () => void) {
    if (!passes(displayInterval)) return
    const bubbleSwitch = bubbleMsgOption.get(line.event)
    // A bubble switch that is off ends the event here, even when its comment switch is on.
    if (bubbleSwitch && !atmosphere()[bubbleSwitch]) return
    if (bubbleSwitch) addBubble(line)
    if (!commentMsgOption.has(line.event)) return
    const lineSwitch = commentMsgOption.get(line.event)
    if (!lineSwitch) showAsComment()
    else if (atmosphere()[lineSwitch]) addSystemLine(line)
  }

  return reactive({ sysMsgList, sysChatList, sysChatLentg, display })
}
