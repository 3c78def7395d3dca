/*
 * Gives the panel the product pages, with their title and order.
 */
import type { Feature } from '../../panel/feature.ts'
import { productPages } from './pages.ts'

export const feature: Feature = { title: '商品', order: 4, pages: productPages }
