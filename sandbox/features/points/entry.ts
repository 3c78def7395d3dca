export interface PointsEntry {
  uid: number
  /** Negative when points were spent. */
  points: number
  reason: string
  time: number
  orderNo?: string
  /** Points for shopping are settled first, and can't be spent until they are booked. */
  settlement?: { isBooked: boolean; dueTime?: number }
}
