import type { ProgramGoods } from '@/service/health'
import { SALE_STATUS } from '@/service/product/codes'
import type { ChosenSku } from '@/utils/sku'

/** A recommended product with what the user has chosen for it. */
export interface ProgramLine extends ProgramGoods {
  _sku?: ChosenSku
  /** 0 until a SKU is chosen. */
  _num: number
}

export const isSelectable = ({ status }: ProgramGoods) =>
  status === SALE_STATUS.UPCOMING || status === SALE_STATUS.ON_SALE

export const isAllSelected = (goods: ProgramLine[], selected: ProgramLine[]) =>
  selected.length > 0 && selected.length === goods.filter(isSelectable).length

/** The selection keeps the order in which the goods were selected. */
export function toggleOne(line: ProgramLine, selected: ProgramLine[]) {
  if (!isSelectable(line)) return selected
  return selected.includes(line) ? selected.filter((one) => one !== line) : [...selected, line]
}

export const toggleAll = (goods: ProgramLine[], selected: ProgramLine[]) =>
  isAllSelected(goods, selected) ? [] : goods.filter(isSelectable)
