import type { Feature } from '../../panel/feature.ts'
import { clockSection } from './clock-section.ts'
import { resetSection } from './reset-section.ts'

export const feature: Feature = {
  title: '时间与数据',
  order: 10,
  sections: { clock: clockSection, reset: resetSection },
}
