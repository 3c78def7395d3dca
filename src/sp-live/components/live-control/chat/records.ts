/** The JSON record that a message carries, before its sender is known to be trusted. */
export type MessageFields = Record<string, unknown>

export interface ChatLine {
  avatar: string
  nick: string
  /** "img" is a sticker, whose `text` is its URL; "system" is the room's notice. */
  type: 'text' | 'img' | 'system'
  text: string
  /** The notice has none. */
  sequence?: number
}

export interface ChatBubble {
  nick: string
  userId: string
  event: string
  text: string
  sequence: number
}

export interface ChatSystemLine extends ChatBubble {
  avatar: string
}

export interface ActiveHotComment {
  text: string
  count: number
  originCount?: number
  isActive: boolean
}

/** What a viewer's app tells the room, besides comments. */
export interface ViewerEvent {
  event: string
  text: string
  goodsId?: number
  goodsName?: string
  shareId?: string
}
