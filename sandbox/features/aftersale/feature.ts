import type { Feature } from '../../panel/feature.ts'
import { merchantSection } from './merchant-section.ts'

export const feature: Feature = {
  title: '售后',
  sections: { sales: merchantSection },
}
