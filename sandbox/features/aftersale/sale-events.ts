import type { AftersaleAnswer } from '@/service/aftersale'
import { worldEvent } from '../../events.ts'
import type { Sale } from './sale.ts'

export const saleAccepted = worldEvent<[sale: Sale]>()

/** Completed, cancelled, refused, answered or lapsed; `sale.state` tells which. Raised once. */
export const saleEnded = worldEvent<[sale: Sale]>()

/** A request is being described for the app. A feature adds its own fields, such as the pickup. */
export const saleDescribed = worldEvent<[sale: Sale, answer: AftersaleAnswer]>()
