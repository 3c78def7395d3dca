/*
 * Turns a rule's comma-separated images into a list.
 */
import type { OverseaRule } from '@/service/address'

export type ShownRule = Omit<OverseaRule, 'overseaImages'> & { overseaImages?: string[] }

/**
 * `'a,,b'` becomes `['a', 'b']`, and a missing string stays undefined.
 */
export const toShownRule = (rule: OverseaRule): ShownRule => ({
  ...rule,
  overseaImages: rule.overseaImages?.split(',').filter(Boolean),
})
