import { pageOf } from '@/kit/pages/own-page'
import type { Standing } from '@/kit/pages/own-page'
import { topPage } from '@/kit/pages/stack'

/** Whoever has waited asks this before moving the user on, who may have left by now. */
export const isInFront = (view: Standing) => pageOf(view) === topPage()
