import { service } from '@/framework'

/** The lottery in which a paid order has earned a draw. `orderNo` is the main order's number. */
export const checkPaylottery = (data: { orderNo?: string }) =>
  service.postForm<{ lotteryId?: number } | null>({
    url: '/pym-moments/api/auth/lottery/check',
    data,
  })
