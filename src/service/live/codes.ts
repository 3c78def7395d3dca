/** The back end has two codes for an ended live; only `ENDED` shows the room's own title bar. */
export const LIVE_STATUS = { UPCOMING: 0, LIVING: 1, ENDED: 2, CLOSED: 3, PAUSED: 4 } as const

export type LiveStatus = (typeof LIVE_STATUS)[keyof typeof LIVE_STATUS]

export const hasEnded = (status?: number) =>
  status === LIVE_STATUS.ENDED || status === LIVE_STATUS.CLOSED

export const isOnAir = (status?: number) =>
  status === LIVE_STATUS.LIVING || status === LIVE_STATUS.PAUSED

/** The `recordingStatus` of a live or of one product's explanation. */
export const RECORDING = { NONE: 0, READY: 2 } as const

export const COMMENT_TYPE = { TEXT: 0, STICKER: 1 } as const

/** The `operationType` of a notice of the room's chat group. */
export const GROUP_NOTICE = { DISMISSED: 5, MUTED: 16, BLOCKED: 21 } as const

/** Only what these chat accounts send has authority in a room. */
export const ADMIN_ACCOUNTS = ['administrator', 'qovlive-admin']

export const ATMOSPHERE_FIELDS = [
  'isShareLiveBubble',
  'isFollowAnchorBubble',
  'isEnterProductBubble',
  'isFollowComment',
  'isJoinLive',
  'isOrderComment',
  'isShareComment',
  'isShareJoinComment',
  'isProductAtmosphere',
  'salesThreshold',
  'inventoryThreshold',
  'salesThresholdMultiplier',
  'isCommentNotice',
  'commentThreshold',
  'isExplanation',
  'isAnonymousEnabled',
] as const
