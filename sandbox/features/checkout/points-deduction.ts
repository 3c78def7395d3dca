/*
 * Works out how much of a product's price points may pay, and how many points that takes. The
 * terms shown to the buyer and the deduction itself use the same constants, so a change to one of
 * them reaches both. The endpoint computes in cents and takes the lower of what the remaining
 * points can pay and what the product allows.
 */
import type { countPointdeduct, PointsTerms } from '@/service/cart'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cents, yuan } from '../../money.ts'
import type { Account } from '../account/accounts.ts'

const POINTS_PER_YUAN = 10
const MAX_YUAN = 50
const MAX_PERCENT = 10

export const pointsTerms = ({ points }: Account): PointsTerms => ({
  bonusPoints: points.bonusPoints ?? 0,
  deductOneAmtPoints: POINTS_PER_YUAN,
  maxDeductionAmt: MAX_YUAN,
  maxProportionAmt: MAX_PERCENT,
})

/** The cents that points may pay of a product that costs `amount` cents. */
export const maxDeduction = (amount: number) =>
  Math.min(cents(MAX_YUAN), Math.floor((Math.max(amount, 0) * MAX_PERCENT) / 100))

/**
 * May give a fraction: 41 cents take 4.1 points.
 */
export const pointsFor = (amount: number) => (amount * POINTS_PER_YUAN) / 100

export const roundPoints = (points: number) => Number(points.toFixed(4))

export const endpoints: Endpoints = {
  /** `userPoints` are those that other goods of the order have taken. */
  'POST /pym-marketing/api/auth/confirm_order/points/deduct'({
    account,
    fields,
  }: Call<{ userPoints: number; placeOrderAmount: number }>): Answer<typeof countPointdeduct> {
    const available = (account.points.bonusPoints ?? 0) - (fields.userPoints || 0)
    // Rounding comes before the floor because 4.1 * 100 / 10 falls just under 41 in floating
    // point, which would lose a cent.
    const affordable = Math.floor(roundPoints((available * 100) / POINTS_PER_YUAN))
    const amount = Math.min(affordable, maxDeduction(cents(fields.placeOrderAmount || 0)))
    // Also reached when other goods have taken more points than the account holds.
    if (amount <= 0) return {}
    const usePoints = pointsFor(amount)
    return { deductionAmt: yuan(amount), usePoints, lastPoints: roundPoints(available - usePoints) }
  },
}
