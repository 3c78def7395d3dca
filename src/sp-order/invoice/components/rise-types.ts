/*
 * Gives the label of each title type by its number.
 */
import { RISE_TYPE } from '@/service/invoice'

export const riseTypeNames: Record<number, string> = {
  [RISE_TYPE.PERSON]: '个人非企业单位',
  [RISE_TYPE.COMPANY]: '企业单位',
}
