/*
 * Maps three campaign states to their texts; another status gives undefined.
 */
import { CAMPAIGN_STATUS } from '@/service/campaign-codes'

export const statusTexts: Record<number, string> = {
  [CAMPAIGN_STATUS.UPCOMING]: '未开始',
  [CAMPAIGN_STATUS.RUNNING]: '进行中',
  [CAMPAIGN_STATUS.ENDED]: '已结束',
}
