import { $toast } from '@/framework/utils/common'
import { clickGoodsConsultation } from '@/service/live'
import type { LiveId } from '@/service/live'

const pause = 30_000

/** One for the whole app, whatever the room or the product. */
let allowedAt = -Infinity

/** Asks the anchor to explain a product. Resolves with false when it is too soon to ask again. */
export async function wantToSee(liveId: LiveId, goodsId: number): Promise<boolean> {
  if (performance.now() < allowedAt) {
    void $toast('30秒内只能使用一次求讲解哦')
    return false
  }
  allowedAt = performance.now() + pause
  try {
    await clickGoodsConsultation(liveId, goodsId)
  } catch (failure) {
    allowedAt = -Infinity
    throw failure
  }
  void $toast('求讲解已发送给主播')
  return true
}
