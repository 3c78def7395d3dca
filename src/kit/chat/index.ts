import { host } from '../host'
import type { ChatClient, ChatListeners } from './types'
import { createWebChat } from './web-chat'

export * from './types'

/** The shell's own chat client, or else ours. */
export const createChat = (appId: number, listeners: ChatListeners): ChatClient =>
  (host.createChat ?? createWebChat)(appId, listeners)
