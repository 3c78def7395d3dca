/*
 * Serves the notes of check-ins: who checked in lately, the notes that a visitor may see, and
 * deletion by their owner. A note is part of its check-in record, so deletion and rejection are
 * marks on that record, and the note list filters by them.
 */
import type { deleteCard, getBullets, NotesRequest, requestNotes } from '@/service/check-in'
import { NOTE_STATUS } from '@/service/check-in/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import { shopTime } from '../../shop-time.ts'
import { personOf } from '../account/neighbours.ts'
import { campaignOf, checkIns, checkInsTo } from './book.ts'
import type { CheckIn } from './book.ts'

const RECENT_COUNT = 10

/**
 * A check-in with no values has no note to show, but its day counts all the same.
 */
export const hasNote = ({ values, isDeleted }: CheckIn) => values.length > 0 && !isDeleted

export const endpoints: Endpoints = {
  'POST /pym-activity/api/crowd_clock/get/recent_submit_list': ({
    world,
    fields,
  }: Call): Answer<typeof getBullets> =>
    checkInsTo(world, campaignOf(fields.id))
      .slice(-RECENT_COUNT)
      .reverse()
      .map(({ uid }) => personOf(world, uid)),

  'POST /pym-activity/api/transform/crowd_clock/query/submit_list'({
    world,
    visitor,
    fields,
  }: Call<NotesRequest>): Answer<typeof requestNotes> {
    const campaign = campaignOf(fields.id)
    // Members also see their own rejected notes; those of others appear only if not rejected, and
    // not at all with `isSelf`. Top notes come first, then newer before older. Sorting works on a
    // filtered copy, so the stored order stays.
    const notes = checkInsTo(world, campaign)
      .filter(hasNote)
      .filter(({ uid, reason }) => uid === visitor?.uid || (!fields.isSelf && !reason))
      .sort((one, other) => Number(!!other.isTop) - Number(!!one.isTop) || other.time - one.time)
      .map((note) => ({
        id: note.id,
        ...personOf(world, note.uid),
        isTop: note.isTop,
        submitInfo: JSON.stringify(
          campaign.form?.map(({ type }, index) => ({ type, value: note.values[index] })),
        ),
        submitTime: shopTime(note.time).slice(0, 16),
        isDel: note.uid === visitor?.uid,
        status: note.reason ? NOTE_STATUS.REJECTED : NOTE_STATUS.VISIBLE,
        reason: note.reason,
      }))
    return pageOf(notes, fields)
  },

  'POST /pym-activity/api/auth/crowd_clock/delete'({
    world,
    account,
    fields,
  }: Call): Answer<typeof deleteCard> {
    const note = checkIns(world).find(({ id }) => id === Number(fields.id))
    // An unknown id, another member's note and one already deleted get the same refusal.
    if (note?.uid !== account.uid || !hasNote(note)) throw new Refusal('笔记不存在')
    // The record stays, since a new id is the list's length plus one and would repeat after a
    // removal.
    note.isDeleted = true
  },
}
