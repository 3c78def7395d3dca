import type { Account } from '../features/account/accounts.ts'
import type { World } from '../world.ts'

export interface Call<Fields = Record<string, string>> {
  /** The query, the body and the route's `:name` segments, merged. */
  fields: Fields
  world: World
  now: number
  /** The app's origin, for links that lead back into it. */
  origin: string
  /** The logged-in account. Reading it without a login refuses the call, on any path. */
  account: Account
  /** The logged-in account, for endpoints that also serve guests. */
  visitor?: Account
}

/**
 * The data that a service function reads: `Answer<typeof getCartNums>`. It is every handler's
 * return type. A handler may return nothing where the function reads `null` or `unknown`.
 */
export type Answer<Request extends (...args: never[]) => Promise<unknown>> = Data<
  Exclude<Awaited<ReturnType<Request>>, undefined>
>

type Data<Read> = unknown extends Read ? Anything : [Read] extends [null] ? null | void : Read

type Anything = NonNullable<unknown> | null | void

/** Handlers by "METHOD /path". Each types the fields that it reads: `Call<{ id: string }>`. */
export type Endpoints = Record<
  `${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`,
  (call: Call<never>) => unknown
>

/** A handler throws this to answer with an error code; the app shows the message to the user. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code = 500,
  ) {
    super(message)
  }
}
