import type { getUnreceive } from '@/service/gift'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'

/** The number of unclaimed gifts, by uid. */
const unclaimed: Record<number, number> = { 6022: 3 }

export const endpoints: Endpoints = {
  'GET /pym-moments/api/auth/gift/unreceive': ({ account }: Call): Answer<typeof getUnreceive> =>
    unclaimed[account.uid] ?? 0,
}
