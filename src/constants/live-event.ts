/**
 * Event names for the live player; sender and listener must use the same string.
 */
export const LIVE_PLAYER_EVENT = 'live-player-event'
export const CHANGE_PLAY_TYPE_EVENT = 'change-play-type'
export const REPLAY_EVENT = 'replay-event'
