import { getRevoke } from '@/service/circle'
import type { CircleMaterial, MaterialSubmitRequest } from '@/service/circle'

const isStoredFrom = (draft: CircleMaterial, sent: MaterialSubmitRequest) =>
  draft.classType === sent.classType &&
  (draft.title ?? '').trim() === sent.title.trim() &&
  (draft.imageShare ?? '') === (sent.imageShare ?? '')

/** Saving a draft doesn't answer with its id, so it is looked up: the newest that matches. */
export async function findDraftId(sent: MaterialSubmitRequest): Promise<number | ''> {
  const drafts = (await getRevoke({ pk: '' }))?.list ?? []
  const ids = drafts.filter((draft) => isStoredFrom(draft, sent)).map(({ id }) => id)
  return ids.length ? Math.max(...ids) : ''
}
