/*
 * Groups the director's cards for the live games under one title.
 */
import type { Feature } from '../../panel/feature.ts'
import { gameSections } from './sections.ts'

export const feature: Feature = { title: '直播间活动', sections: gameSections }
