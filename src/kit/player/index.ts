import { host } from '../host'
import type { Player, PlayerOptions } from './types'
import { createWebPlayer } from './web-player'

export type * from './types'

/** The shell's own player, or else a video element. */
export const createPlayer = (container: HTMLElement, options: PlayerOptions): Player =>
  (host.createPlayer ?? createWebPlayer)(container, options)
