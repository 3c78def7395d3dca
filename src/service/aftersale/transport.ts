/*
 * Fetches the parcel traces of an after-sale request, and the names of the logistics states, which
 * are kept in memory after the first useful answer.
 */
import { service } from '@/framework'
import type { TransportTraces } from '@/service/order'

export const AFTERSALE_PARCEL = { RETURN: 0, FROM_MERCHANT: 1, FROM_TRANSFER: 2 } as const

export const getAftersaleTransport = (saleNo: string, type: number | string) =>
  service.get<TransportTraces>({
    url: '/pym-order-app/api/auth/transport/after_sale/traces',
    data: { saleNo, type },
    fallback: {},
  })

/** The names of the logistics states, by their codes. */
export type TransportStateNames = Record<string, string>

/**
 * Shared by all callers while the module lives, so the returned object must not be changed.
 */
let stateNames: TransportStateNames = {}

export const requestTransportStates = (data: object) =>
  service.get<{ value: string | number; name: string }[]>({
    url: '/pym-order-app/api/auth/transport/transport_state_ex',
    data,
    fallback: [],
  })

/** Asks only until it has got some names. */
export async function getTransportState(query: object = {}): Promise<TransportStateNames> {
  // Once there are names, `query` no longer matters.
  if (Object.keys(stateNames).length) return stateNames
  const states = await requestTransportStates(query)
  // An empty answer leaves no keys, so the next call asks again.
  stateNames = Object.fromEntries(states.map(({ value, name }) => [value, name]))
  return stateNames
}
