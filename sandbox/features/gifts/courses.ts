/*
 * Offers a fixed list of courses that reach a user as gifts: a web page shows one course, and the
 * calls claim it for the calling account. Each call goes through requireCourseGift, which pairs
 * the course with an unclaimed gift of that account or refuses. A free course is claimed directly.
 * A paid one is claimed by sending its code, which the price call reveals when the code comes with
 * the gift. Claiming writes the call's time onto the gift record that the lookup returned.
 */
import type { getCourseGift, getPayCode, payCourse } from '@/service/gift'
import { GIFT_STATE } from '@/service/gift-codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { html } from '../../html.ts'
import { picture } from '../../pictures.ts'
import { webPage } from '../../web/page.ts'
import type { WebRequest } from '../../web/request.ts'
import { giftsOf, giftState } from './won-gifts.ts'

interface Course {
  id: number
  title: string
  summary: string
  pictures: string[]
  /** A paid course. The code either comes with the gift, or the user has to type it. */
  sale?: { price: number; payCode: string; isCodeGiven: boolean }
}

const courses: Course[] = [
  {
    id: 1,
    title: '十分钟学会通勤妆',
    summary: '三节短课，从底妆讲到唇色，跟着做一遍就会。',
    pictures: ['goods/brush-set.webp', 'goods/eyeshadow.webp', 'goods/cushion.webp'],
  },
  {
    id: 2,
    title: '皮具养护入门',
    summary: '清洁、上油、收纳，让一只包陪你十年。',
    pictures: ['goods/wallet-set.webp'],
    sale: { price: 99, payCode: 'CARE2088', isCodeGiven: true },
  },
  {
    id: 3,
    title: '在家手冲一杯好咖啡',
    summary: '研磨、水温与注水的节奏。领取时请输入付费码 COFFEE68。',
    pictures: [],
    sale: { price: 68, payCode: 'COFFEE68', isCodeGiven: false },
  },
]

/**
 * Ids arrive as text from requests and as numbers from gift records, so both are turned into
 * numbers. A missing id becomes NaN, which equals nothing, and the result is undefined.
 */
export const findCourse = (id: unknown) => courses.find((course) => course.id === Number(id))

function requireCourseGift(call: Call<unknown>, courseId: string, giftId?: string) {
  const course = findCourse(courseId)
  // Without a giftId the first unclaimed gift for the course is taken, so an account that holds
  // the same course twice claims one gift per call.
  const gift = giftsOf(call.world, call.account.uid)
    .filter((one) => 'courseId' in one && one.courseId === course?.id)
    .filter((one) => !giftId || one.id === Number(giftId))
    .find((one) => giftState(one, call.now) === GIFT_STATE.UNCLAIMED)
  if (!course || !gift) throw new Refusal('课程已领取或已失效')
  return { course, gift }
}

export function coursePage({ fields }: WebRequest) {
  // An unknown id still gives a page, with the fallback title and no picture.
  const { title = '课程不存在', summary = '', pictures = [] } = findCourse(fields.classifyId) ?? {}
  const cover = pictures[0] ? html`<img class="banner" src="${picture(pictures[0])}" alt="" />` : ''
  return webPage(
    title,
    html`${cover}
      <section>
        <h1>${title}</h1>
        <p>${summary}</p>
      </section>`,
  )
}

export const endpoints: Endpoints = {
  'POST /pym-moments/api/auth/gift/receive'(call: Call): Answer<typeof getCourseGift> {
    const { giftBindId = '', giftRecordId } = call.fields
    const { course, gift } = requireCourseGift(call, giftBindId, giftRecordId)
    // Without this check a paid course could be claimed here without its code.
    if (course.sale) throw new Refusal('该课程需要付费码')
    gift.claim = { time: call.now }
  },

  'GET /pym-learning-center/api/auth/jex/course/check_pay_code'(
    call: Call<{ classifyId: string }>,
  ): Answer<typeof getPayCode> {
    const { id, sale } = requireCourseGift(call, call.fields.classifyId).course
    if (!sale) throw new Refusal('该课程无需付费码')
    // Course 2 answers with CARE2088, while course 3 answers with its price of 68 and an empty
    // code, so the user has to type it.
    const payCode = sale.isCodeGiven ? sale.payCode : ''
    return { classifyId: id, payAmt: sale.price, payCode, payCodeOrigin: payCode }
  },

  'GET /pym-learning-center/api/auth/jex/course/pay'(
    call: Call<{ classifyId: string; payCode?: string }>,
  ): Answer<typeof payCourse> {
    const { course, gift } = requireCourseGift(call, call.fields.classifyId)
    // The comparison is exact, so care2088 does not open a course whose code is CARE2088.
    if (call.fields.payCode !== course.sale?.payCode) throw new Refusal('付费码不正确')
    gift.claim = { time: call.now }
  },
}
