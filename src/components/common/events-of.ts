/**
 * Types a component that passes listeners on to another one. They must not be declared, or Vue
 * would keep them from `$attrs`: `emits: {} as EventsOf<typeof Inner>`.
 */
export type EventsOf<Inner extends { emits?: unknown }> = Exclude<
  NonNullable<Inner['emits']>,
  unknown[]
>
