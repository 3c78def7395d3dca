/*
 * Leads the user from a rule to the place where its chance is earned, chosen by `joinType`.
 * Browsing is the one case with two steps: the click is reported first, then the page opens. A
 * type without a case, such as points, does nothing here.
 */
import { chanceGoodsUrl, GOODS_PAGE_TYPE } from '@/components/user/chance-goods-url'
import { $push, $reLaunch } from '@/framework/utils/common'
import { redirect } from '@/kit/pages/stack'
import { JOIN_TYPE, lotteryPageClick } from '@/service/lottery'
import type { ChanceRule, GridLottery } from '@/service/lottery'
import { currentConfig } from '@/utils/common'
import { jump } from '@/utils/jump'

const LISTED_GOODS_ONLY = 0

/**
 * `ruleId` is passed for receipts only; the goods rule opens the list without it.
 */
const openGoods = (goodListId: number, ruleId?: number) =>
  $push(chanceGoodsUrl({ ruleId, goodListId, pageType: GOODS_PAGE_TYPE.LOTTERY }))

/** Opens the place where the rule's chance is earned. */
export async function followRule(rule: ChanceRule, lottery: GridLottery, isInFront: () => boolean) {
  switch (rule.joinType) {
    case JOIN_TYPE.GOODS:
      return lottery.isAllProduct ? $reLaunch() : openGoods(rule.lotteryId)
    case JOIN_TYPE.AMOUNT:
      return redirect('/pages/index/index')
    case JOIN_TYPE.GUESS:
      return jump({ key: 'h5', value: { url: `${currentConfig().zhuantiUrl}/olympic/` } })
    case JOIN_TYPE.RECEIPT:
      return rule.orderConfirmProductType === LISTED_GOODS_ONLY
        ? openGoods(rule.lotteryId, rule.id)
        : $reLaunch()
    case JOIN_TYPE.BROWSE:
      // If the report fails, the error goes to the caller and the page isn't opened.
      await lotteryPageClick({ lotteryId: lottery.id, viewPageId: rule.viewPageId })
      // The user may have left while the report was under way; a jump would then pull them away
      // from where they are.
      if (isInFront()) await jump(rule.viewPageJump)
  }
}
