/*
 * Gathers the director's five panel sections into one map, which the live feature passes on as its
 * `sections`.
 */
import { audienceSection } from './audience-section.ts'
import { roomSection } from './room-section.ts'
import { stageSection } from './stage-section.ts'
import { switchesSection } from './switches-section.ts'
import { viewersSection } from './viewers-section.ts'

export const directorSections = {
  'live-room': roomSection,
  'live-viewers': viewersSection,
  'live-audience': audienceSection,
  'live-stage': stageSection,
  'live-switches': switchesSection,
}
