/*
 * Adds the log section to the panel at order 99.
 */
import type { Feature } from '../../panel/feature.ts'
import { logSection } from './log-section.ts'

export const feature: Feature = { title: '日志', order: 99, sections: { log: logSection } }
