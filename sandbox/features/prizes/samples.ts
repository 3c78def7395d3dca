/*
 * Short builders for `Prize` values, so that sample data can list prizes compactly. Coupons share
 * the `forPoints` terms, chances belong to lottery 1, and certificates and frames carry no `num`.
 */
import { COUPONS } from '../coupons/catalogue.ts'
import type { Prize } from './prize.ts'

export const points = (num: number): Prize => ({ type: 'points', num })

export const gift = (skuId: number, num = 1): Prize => ({ type: 'gift', skuId, num })

export const coupon = (num = 1): Prize => ({ type: 'coupon', coupon: COUPONS.forPoints, num })

export const chances = (num: number): Prize => ({ type: 'lottery', id: 1, num })

export const certificate = (id: number, name: string): Prize => ({ type: 'achievement', id, name })

export const frame = (id: number, name: string): Prize => ({ type: 'avatarFrame', id, name })
