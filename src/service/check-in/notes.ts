import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { splitAddresses } from '@/utils/split-addresses'
import type { CheckInId } from './campaign'

export interface NoteEntry {
  type: string
  value?: string | null
}

interface NoteAnswer {
  id: number
  userName?: string
  userPhoto?: string
  /** An outstanding note. */
  isTop?: boolean
  /** A list of `NoteEntry` as JSON text; the addresses of an entry's files are joined by commas. */
  submitInfo?: string
  submitTime: string
  /** The user may delete it. */
  isDel?: boolean
  /** A `NOTE_STATUS`. */
  status?: number
  /** Why it was rejected. */
  reason?: string
}

export interface CheckInNote extends NoteAnswer {
  textList: NoteEntry[]
  /** One entry for each picture or video. */
  fileList: { type: string; value: string }[]
}

export interface NotesRequest {
  id: CheckInId
  isSelf?: boolean | number
  pageNum?: number
  pageSize?: number
}

export const requestNotes = (request: NotesRequest) =>
  service.postJson<PageResult<NoteAnswer>>({
    url: '/pym-activity/api/transform/crowd_clock/query/submit_list',
    data: { ...request, isSelf: request.isSelf ? 1 : 0 },
    fallback: { list: [] },
  })

function readNote(note: NoteAnswer): CheckInNote {
  const entries: NoteEntry[] = JSON.parse(note.submitInfo || '[]') ?? []
  const fileList = entries
    .filter(({ type }) => type !== 'text')
    .flatMap(({ type, value }) => splitAddresses(value).map((value) => ({ type, value })))
  return { ...note, textList: entries.filter(({ type }) => type === 'text'), fileList }
}

export async function getAllSubmitList(request: NotesRequest): Promise<PageResult<CheckInNote>> {
  const page = await requestNotes(request)
  return { ...page, list: (page.list ?? []).map(readNote) }
}

export const deleteCard = (data: { id: number }) =>
  service.postForm<unknown>({ url: '/pym-activity/api/auth/crowd_clock/delete', data })
