/*
 * Card styles for special sales: explicit colours for the flash sale, just a scene code for the
 * anniversary.
 */
import type { CardStyle } from '@/service/product'

export const flashSaleStyle: CardStyle = {
  dateBackColor: '#d0351a',
  dateColor: '#ffffff',
  normalColor: '#1a1a1a',
  seckillBackColor: '#d0351a',
  seckillCartColor: '#ffffff',
  shopCartBackColor: '#fff2ee',
  shopCartColor: '#d0351a',
}

export const anniversaryStyle: CardStyle = { sceneCode: 'anniversary_template' }
