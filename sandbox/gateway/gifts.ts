import type { Call, Endpoints } from './call.ts'

/** Gifts that wait for each user. */
const unclaimed: Record<number, number> = { 6022: 3 }

export const gifts: Endpoints = {
  'GET /pym-moments/api/auth/gift/unreceive': ({ account }: Call): number =>
    unclaimed[account.uid] ?? 0,
}
