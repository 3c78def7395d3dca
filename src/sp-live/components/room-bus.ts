import { onScopeDispose } from 'vue'
import type {
  CHANGE_PLAY_TYPE_EVENT,
  LIVE_PLAYER_EVENT,
  REPLAY_EVENT,
} from '@/constants/live-event'
import { bus } from '@/kit/bus'
import type { Page } from '@/kit/pages/page'
import type { IdCard, UserAddress } from '@/service/address'
import type { LiveInfo } from '@/service/live'
import { useRoomPage } from './room-pages'

/** "replay" is one product's explanation; "live" is the stream, or on a replay page its recording. */
export type PlayType = 'live' | 'replay'

export interface PlayTypeChange {
  type?: PlayType
  liveUrl?: string
  replayUrl?: string
  /** Shown until a recording has its first picture. */
  poster?: string
  liveInfoVo?: LiveInfo
  /** The room has no stream to play. */
  hideLive?: boolean
}

export type LivePlayerCommand =
  | { type: 'onshow' | 'onhide' | 'onresume' | 'onpause' | 'destoryLivePlay' }
  | { type: 'switchStream'; url?: string }
  | { type: 'selectAddress'; address: UserAddress }
  | { type: 'selectInfo'; info: IdCard }

interface RoomEvents {
  [LIVE_PLAYER_EVENT]: LivePlayerCommand
  [CHANGE_PLAY_TYPE_EVENT]: PlayTypeChange
  [REPLAY_EVENT]: PlayTypeChange
  'video-player-event': { type: 'onpause' | 'onresume' }
  'live-control-event': { type: 'onshow' }
}

type RoomBusEvents = { [Event in keyof RoomEvents]: [payload: RoomEvents[Event], room: Page] }

declare module '@/kit/bus' {
  interface BusEvents extends RoomBusEvents {}
}

export type RoomBus = ReturnType<typeof useRoomBus>

/** The bus between a room's player and its overlay. Several rooms can be open; each hears only its own. */
export function useRoomBus() {
  const room = useRoomPage()

  return {
    room,

    emit<Event extends keyof RoomEvents>(event: Event, payload: RoomEvents[Event]) {
      bus.emit<keyof RoomEvents>(event, payload as never, room)
    },

    /** Call it during `setup`: the subscription ends with the component. */
    on<Event extends keyof RoomEvents>(event: Event, handle: (payload: RoomEvents[Event]) => void) {
      const listener = (payload: unknown, sender: Page) => {
        if (sender === room) handle(payload as RoomEvents[Event])
      }
      bus.on<keyof RoomEvents>(event, listener)
      onScopeDispose(() => bus.off<keyof RoomEvents>(event, listener))
    },
  }
}
