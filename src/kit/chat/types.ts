interface MessageBase {
  /** The sender's account. The service sets it, like `nick` and `avatar`: a sender can't forge it. */
  from: string
  nick: string
  avatar: string
  /** In seconds. */
  time: number
  sequence: number
  cloudCustomData: string
}

export interface TextMessage extends MessageBase {
  kind: 'text'
  text: string
}

export interface CustomMessage extends MessageBase {
  kind: 'custom'
  data: string
}

export interface GroupNotice extends MessageBase {
  kind: 'notice'
  groupID: string
  operationType: number
  operatorID: string
  /** In seconds; 0 lifts a mute. */
  muteTime?: number
}

export type ChatMessage = TextMessage | CustomMessage | GroupNotice

export type OutgoingMessage = { to: string; cloudCustomData: string } & (
  | { kind: 'text'; text: string; skipsModeration?: boolean }
  | { kind: 'custom'; data: string; priority: 'low' }
)

export interface ChatProfile {
  nick: string
  avatar: string
  gender: 'male' | 'female'
}

export interface ChatListeners {
  /** Once, when the client has logged in and can send. */
  ready(): void
  /** In the order of their arrival. The client's own messages are not among them. */
  messages(messages: ChatMessage[]): void
  /** "connecting" when the connection is lost, "connected" when it is back. */
  network(state: 'connecting' | 'connected'): void
  revoked(messages: { revoker: string; sequence: number }[]): void
  /** The group's attributes that have changed. */
  attributes(attributes: Record<string, string>): void
}

/** The code with which the service refuses a muted sender. */
export const MUTED = 10017

/** One connection to the chat service. Its requests reject with `{ code, message }`. */
export interface ChatClient {
  login(user: { userID: string; userSig: string }): Promise<void>
  updateProfile(profile: ChatProfile): Promise<void>
  joinGroup(groupID: string): Promise<void>
  isReady(): boolean
  /** Resolves with the message as the others receive it. */
  send(message: OutgoingMessage): Promise<TextMessage | CustomMessage>
  /** The service's clock, in milliseconds. */
  serverTime(): number
  /** Ends the connection; no listener is called afterwards. */
  destroy(): void
}
