import type { Account } from './accounts.ts'
import type { World } from '../world.ts'

export interface Call<Fields = Record<string, string>> {
  /** The query and the body together. */
  fields: Fields
  world: World
  now: number
  /** Where the app runs, for links that lead back into it. */
  origin: string
  /** The logged-in account. Where nobody needs to be logged in, asking for it demands it. */
  account: Account
  /** The logged-in account, if there is one. */
  visitor?: Account
}

/** A handler says which fields it reads, and that it returns what the app's API module expects. */
export type Endpoints = Record<
  `${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`,
  (call: Call<never>) => unknown
>

/** Thrown by a handler that says no; the app shows the message to the user. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code = 500,
  ) {
    super(message)
  }
}
