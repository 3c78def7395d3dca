/*
 * Answers the requests of the health plan page: an assessment, the products it recommends, and
 * reminders for those not yet on sale. The assessments are fixed samples, while the reminders are
 * kept by user in the world. Adding or cancelling one changes the user's list, from which the next
 * product list works out each `remindState`.
 */
import type {
  cancelRemindMeGood,
  getNewReportList,
  getNewReportProgram,
  ProgramGoods,
  remindMeGood,
} from '@/service/health'
import { REMIND_STATE } from '@/service/health/codes'
import { SALE_STATUS } from '@/service/product/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { shopTime } from '../../shop-time.ts'
import { table } from '../../world.ts'
import { findProduct, saleStatus } from '../catalogue/products.ts'
import { offerOf } from '../catalogue/rows.ts'

type RecordCall = Call<{ recordCode: string; goodsId?: number }>

interface Assessment {
  healthTarget: string
  bmi: number
  /** The nutritionist's note on each recommended product, by its id. */
  notes: [goodsId: number, note?: string][]
}

/**
 * H1001 has one product without a note, whose `labelRemark` stays undefined. H1002 recommends
 * nothing and gives an empty list.
 */
const assessments: Record<string, Assessment> = {
  H1001: {
    healthTarget: '美肤',
    bmi: 20.6,
    notes: [
      [1412, '每天喝足 1500 毫升水'],
      [1324, '洗手、洗澡后三分钟内涂抹'],
      [1419, '下午三点以后换成低因咖啡'],
      [1402, '睡前点半小时，帮助放松'],
      [1112],
    ],
  },
  H1002: { healthTarget: '改善睡眠', bmi: 23.1, notes: [] },
}

/** The ids of the products that a user waits for, by uid. */
const bookings = table('healthReminders', (): Record<number, number[]> => ({}))

/**
 * Stores an empty list on first use and returns the stored one, so that adding to the result is
 * enough to save a booking.
 */
const bookedBy = ({ world, account }: RecordCall) => (bookings(world)[account.uid] ??= [])

function requireAssessment({ fields }: RecordCall) {
  // Tests own keys only, so a code such as `toString` is refused instead of finding an inherited
  // property.
  if (!Object.hasOwn(assessments, fields.recordCode)) throw new Refusal('测评记录不存在')
  return assessments[fields.recordCode]!
}

function describeGoods(call: RecordCall, goodsId: number, labelRemark?: string): ProgramGoods {
  const product = findProduct(call.world, goodsId)!
  const { title, image, price, status, startTime, endTime } = offerOf(product, call.now)
  // Worked out for every product but used only for those off sale. Once a product is on sale, an
  // earlier booking stays in the list without showing.
  const booking = bookedBy(call).includes(goodsId) ? REMIND_STATE.BOOKED : REMIND_STATE.NOT_BOOKED
  const remindState = status === SALE_STATUS.OFF_SALE ? booking : REMIND_STATE.NOT_OFFERED
  return { goodsId, title, image, price, status, startTime, endTime, remindState, labelRemark }
}

export const endpoints: Endpoints = {
  'GET /pym-health/api/auth/health/assessment/record/detail'(
    call: RecordCall,
  ): Answer<typeof getNewReportList> {
    // Only the target and the BMI come from the record; the name and time are those of the calling
    // account, so every user can open the same samples.
    const { healthTarget, bmi } = requireAssessment(call)
    return {
      recordCode: call.fields.recordCode,
      createTime: shopTime(call.account.registeredAt),
      userName: call.account.userName,
      healthTarget,
      bmi,
    }
  },

  'GET /pym-health/api/auth/health/assessment/recommend/recommend/programs': (
    call: RecordCall,
  ): Answer<typeof getNewReportProgram> => ({
    goodsList: requireAssessment(call).notes.map(([id, note]) => describeGoods(call, id, note)),
  }),

  'POST /pym-health/api/auth/goods/remind/add'(call: RecordCall): Answer<typeof remindMeGood> {
    // Converted because the ids in the notes and bookings are numbers and are compared strictly.
    const goodsId = Number(call.fields.goodsId)
    if (!requireAssessment(call).notes.some(([id]) => id === goodsId))
      throw new Refusal('商品不在方案中')
    const status = saleStatus(findProduct(call.world, goodsId)!, call.now)
    if (status !== SALE_STATUS.OFF_SALE) throw new Refusal('商品已上架，无需预约')
    // A repeated request succeeds without adding a second entry, so one cancellation is enough.
    if (!bookedBy(call).includes(goodsId)) bookedBy(call).push(goodsId)
  },

  'POST /pym-health/api/auth/goods/remind/cancel'(
    call: RecordCall,
  ): Answer<typeof cancelRemindMeGood> {
    // Needs no assessment, unlike adding. Cancelling a product that wasn't booked leaves the same
    // ids.
    const others = bookedBy(call).filter((id) => id !== Number(call.fields.goodsId))
    bookings(call.world)[call.account.uid] = others
  },
}
