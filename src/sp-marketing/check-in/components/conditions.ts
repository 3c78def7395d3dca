import { checkCondition, getDetail } from '@/service/check-in'
import type { CheckInActivity, CheckInId } from '@/service/check-in'

export const hasConditions = (activity: CheckInActivity) =>
  Boolean(activity.conditionOrder || activity.conditionPage || activity.conditionProducts)

export type Conditions = Awaited<ReturnType<typeof loadConditions>>

/** A campaign, and which of its conditions the user has met. */
export async function loadConditions(id: CheckInId) {
  const condition = await checkCondition(id)
  return { condition, activity: await getDetail(id) }
}
