/*
 * Gives the calendar, rewards and submit pages addresses that carry the campaign's id.
 */
import { $formatQuery } from '@/framework/utils/common'
import type { CheckInId } from '@/service/check-in'

export interface CheckInQuery {
  id?: string
}

export const checkInUrl = (page: 'calendar' | 'rewards' | 'submit', id: CheckInId) =>
  `/sp-marketing/check-in/${page}${$formatQuery({ id })}`
