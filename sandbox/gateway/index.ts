import type { ApiResult } from '@/framework/hooks'
import { json } from '../http.ts'
import type { Answer, Request } from '../http.ts'
import { now } from '../world.ts'
import type { World } from '../world.ts'
import { accountOfToken } from './accounts.ts'
import type { Account } from './accounts.ts'
import { address } from './address.ts'
import { agreements } from './agreements.ts'
import { boughtGoods } from './bought-goods.ts'
import { Refusal } from './call.ts'
import type { Call, Endpoints } from './call.ts'
import { cart } from './cart.ts'
import { coupons } from './coupons.ts'
import { courtesy } from './courtesy.ts'
import { discountCodes } from './discount-codes.ts'
import { encrypt } from './encryption.ts'
import { readFields } from './fields.ts'
import { flashSale } from './flash-sale.ts'
import { freePay } from './free-pay.ts'
import { gifts } from './gifts.ts'
import { gradeNotices } from './grade-notices.ts'
import { health } from './health.ts'
import { home } from './home.ts'
import { identityCheck } from './identity-check.ts'
import { interactiveCenter } from './interactive-center.ts'
import { liveRoom } from './live-room.ts'
import { login } from './login.ts'
import { loginPassword } from './login-password.ts'
import { matchingGoods } from './matching-goods.ts'
import { memberTasks } from './member-tasks.ts'
import { userOrders } from './orders.ts'
import { payPassword } from './pay-password.ts'
import { phoneBinding } from './phone-binding.ts'
import { points } from './points.ts'
import { productCampaigns } from './product-campaigns.ts'
import { productGroups } from './product-groups.ts'
import { productPosts } from './product-posts.ts'
import { productPage } from './products.ts'
import { userProfile } from './profile.ts'
import { purchaseChecks } from './purchase-checks.ts'
import { pushConfig } from './push-config.ts'
import { recommendations } from './recommendations.ts'
import { search } from './search.ts'
import { searchWords } from './search-words.ts'
import { sharedGoods } from './share-goods.ts'
import { shareCodes } from './share-codes.ts'
import { shareTemplate } from './share-template.ts'
import { checkSignature } from './signature.ts'
import { textReview } from './text-review.ts'
import { trialFeedback } from './trial-feedback.ts'
import { uploads } from './uploads.ts'
import { userCenter } from './user-center.ts'
import { userFeedback } from './user-feedback.ts'
import { webPages } from './web-pages.ts'
import { productWishes } from './wishes.ts'

const endpoints: Endpoints = {
  ...login,
  ...loginPassword,
  ...phoneBinding,
  ...identityCheck,
  ...payPassword,
  ...freePay,
  ...userProfile,
  ...pushConfig,
  ...userFeedback,
  ...uploads,
  ...points,
  ...gradeNotices,
  ...userCenter,
  ...userOrders,
  ...memberTasks,
  ...gifts,
  ...discountCodes,
  ...address,
  ...agreements,
  ...webPages,
  ...productPage,
  ...productWishes,
  ...purchaseChecks,
  ...productCampaigns,
  ...productGroups,
  ...productPosts,
  ...coupons,
  ...courtesy,
  ...matchingGoods,
  ...trialFeedback,
  ...health,
  ...search,
  ...searchWords,
  ...recommendations,
  ...home,
  ...flashSale,
  ...interactiveCenter,
  ...cart,
  ...boughtGoods,
  ...sharedGoods,
  ...textReview,
  ...liveRoom,
  ...shareTemplate,
  ...shareCodes,
}

/** Asked before the user has agreed to anything, and so without a word about the phone. */
const anonymous = '/pym-common/api/open/agreement/detail'

type Handler = (call: Call<unknown>) => unknown

/** Some paths end in the id of the goods. */
const goodsInPath = /\/(\d+)$/

const findHandler = (route: string) =>
  (endpoints as Record<string, unknown>)[route.replace(goodsInPath, '/:goodsId')] as
    Handler | undefined

export function answerGateway(world: World, request: Request): Answer {
  const route = `${request.method} ${request.path}`
  const handler = findHandler(route)
  if (!handler) {
    console.warn(`[sandbox] nobody answers ${route}`)
    const error = `沙盒没有接口 ${route}`
    return json({ status: 404, error, timestamp: now(world) }, { status: 404 })
  }

  const result = { ...resultOf(handler, world, request), timestamp: now(world) }
  if (request.headers['x-response-encrypt'] !== 'true') return json(result)
  return json({ ...result, data: encrypt(result.data) }, { headers: { 'X-Encrypt': '1' } })
}

function resultOf(handler: Handler, world: World, request: Request): ApiResult {
  try {
    if (request.path !== anonymous) checkSignature(request.headers)
    return { code: 0, data: handler(readCall(world, request)) ?? null }
  } catch (error) {
    if (error instanceof Refusal) return { code: error.code, data: null, msg: error.message }
    throw error
  }
}

function readCall(world: World, request: Request): Call<unknown> {
  const visitor = accountOfToken(world, String(request.headers['x-client-ticket']))
  if (request.path.includes('/api/auth')) demandLogin(visitor)
  return {
    fields: { ...readFields(request), ...readPath(request) },
    world,
    now: now(world),
    origin: `http://${request.headers.host}`,
    visitor,
    get account() {
      return demandLogin(visitor)
    },
  }
}

function readPath({ path }: Request) {
  const goodsId = goodsInPath.exec(path)?.[1]
  return goodsId && { goodsId }
}

function demandLogin(visitor?: Account): Account {
  if (!visitor) throw new Refusal('登录已过期', 500101)
  return visitor
}
