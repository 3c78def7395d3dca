/*
 * Builds the address of an anchor's page, with the id in its query.
 */
import { $formatQuery } from '@/framework/utils/common'

export const anchorUrl = (anchorId?: number) => `/sp-live/anchor/index${$formatQuery({ anchorId })}`
