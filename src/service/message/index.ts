/*
 * Reads the message centre: the summary per kind, the pages of messages, platform notices and
 * partner letters, and two small checks that decide what is shown. It also adds the two unread
 * counters to the events of the bus. The reading requests carry a fallback of the same shape as
 * their answer, so callers can use `list` or the optional fields without a null check.
 */
import { service } from '@/framework'

/**
 * Merges into the existing `BusEvents` interface and produces no code. It adds to the module's
 * types instead of replacing them because this file has an import of its own.
 */
declare module '@/kit/bus' {
  interface BusEvents {
    /** The number of unread customer-service messages. */
    'qiyukf-unread': [count: number]
    /** The number of unread partner letters. */
    'friends-unread': [count: number]
  }
}

export type MessageType = 'system' | 'aftersales'

export interface MessageDigest {
  /** Unread. */
  nums?: number
  lastMessage?: string
}

/**
 * A kind may be absent or null, so read it as `summary.system?.nums`. "im" and "platform" occur
 * only here; `msgList` and `readAll` don't accept them.
 */
export type MessageSummary = Partial<Record<MessageType | 'im' | 'platform', MessageDigest | null>>

export interface UserMessage {
  title: string
  content?: string
  createdAt: string
  /** 0 while unread. */
  isRead: number
  eventType: number
  orderMsg?: { orderNo: string; productName: string; msg: string; saleNo?: string }
  questionMsg?: { qaId: number; questionTitle: string; msg: string }
  momentsMsg?: { materialTitle: string; reason?: string }
}

export interface PlatformNotice {
  id: number
  title: string
  /** HTML. */
  content: string
  createdAt: string
}

export interface PartnerLetter {
  createTime: string
  fromUserPhoto: string
  fromUserName: string
  fromUserId: number
  messageContent: string
}

export interface DietitianCheck {
  showDietician?: boolean
  groupId?: number | string
  id?: number | string
}

export interface LetterFlag {
  isShow?: boolean
  unreadNum?: number
}

export const getList = () =>
  service.postJson<MessageSummary>({ url: '/pym-common/api/auth/message/center', fallback: {} })

/**
 * The arguments are positional, so asking for another type means giving the page and size first:
 * `msgList(1, 10, 'aftersales')`. A call without arguments asks for the first 10 system messages.
 */
export const msgList = (pageNum = 1, pageSize = 10, type: MessageType = 'system') =>
  service.postJson<{ list: UserMessage[] }>({
    url: '/pym-common/api/auth/message/list',
    data: { pageNum, pageSize, type },
    fallback: { list: [] },
  })

/**
 * The default page is 20 here, not 10 as in `msgList`. Code that detects the last page by its
 * length must use the matching size.
 */
export const platformList = (pageNum = 1, pageSize = 20) =>
  service.postJson<{ list: PlatformNotice[] }>({
    url: '/pym-common/api/message/platform_list',
    data: { pageNum, pageSize },
    fallback: { list: [] },
  })

/**
 * Without an argument, `type` is sent as an empty text rather than left out.
 */
export const readAll = (type: MessageType | '' = '') =>
  service.postForm<unknown>({ url: '/pym-common/api/auth/message/read_all', data: { type } })

/**
 * The fallback is an empty object, so a notice without `title` or `content` is possible and the
 * page must cope with it. `isToastError` is off, unlike in the other requests here.
 */
export const getPlatDetail = (id: number | string = '') =>
  service.postForm<Partial<PlatformNotice>>({
    url: '/pym-common/api/message/platform_list/id',
    data: { id },
    isToastError: false,
    fallback: {},
  })

export const getCostomterCheckDietician = () =>
  service.postForm<DietitianCheck>({
    url: '/pym-order-after-sales/api/auth/costomter/check_dietician',
    fallback: {},
  })

export const showLetter = (query?: object) =>
  service.get<LetterFlag>({
    url: '/pym-user/api/auth/one/click/contact/whether/show',
    data: query,
    fallback: {},
  })

export const letterList = (pageNum = 1, pageSize = 20) =>
  service.postJson<{ list: PartnerLetter[] }>({
    url: '/pym-user/api/auth/one/click/contact/message/page',
    data: { pageNum, pageSize },
    fallback: { list: [] },
  })
