/*
 * Registers the after-sale part of the panel, with its links to requests worked out from the given
 * world.
 */
import type { Feature } from '../../panel/feature.ts'
import { applicationPages } from './application-links.ts'
import { merchantSection } from './merchant-section.ts'
import { requestPages } from './request-links.ts'

export const feature: Feature = {
  title: '售后',
  sections: { sales: merchantSection },
  pages: (world) => [...applicationPages, ...requestPages(world)],
}
