/*
 * Fills one reactive data object for the points home, piece by piece. load() first reads the block
 * configuration, which decides between a redirect to the records and starting the loaders of the
 * blocks that are switched on. The balance is requested without waiting for that decision, the
 * rules only after it.
 */
import { reactive } from 'vue'
import { redirect } from '@/kit/pages/stack'
import {
  qeeryUserJf,
  queryIndexBanner,
  queryIndexConfig,
  queryJxGoodsTop,
  queryMyTaskList,
  queryStartActivity,
} from '@/service/integral'
import type { PointsBanner, PointsGoods, PointsHomeBlock, SignInStatus } from '@/service/integral'
import { recommendProductList } from '@/service/product'
import type { MemberTask } from '@/service/task'
import { userPointsRule } from '@/service/user/user'
import type { UserPoints } from '@/service/user/user'
import { logFailure } from '@/utils/debug-log'
import { useIsInFront } from '@/utils/in-front'
import { newestRun } from '@/utils/newest-run'

export const RECOMMEND_POSITION = 7

export const recordsUrl = '/sp-marketing/integral/index'

function withContent(block: PointsHomeBlock): PointsHomeBlock {
  try {
    // Fields from the JSON win over the block's own fields of the same name; empty content adds
    // nothing, and broken JSON leaves the block as it came.
    return { ...block, ...JSON.parse(block.bgContent || '{}') }
  } catch {
    return block
  }
}

/** What the points home shows. Each piece loads by itself, and keeps its data when that fails. */
export function usePointsHome() {
  const isInFront = useIsInFront()
  const data = reactive({
    pointsInfo: null as UserPoints | null,
    rules: '',
    detail: {} as SignInStatus,
    banner: [] as PointsBanner[],
    goodsList: [] as PointsGoods[],
    taskList: [] as MemberTask[],
  })

  // The returned function logs a failed request instead of rejecting, so callers can start it
  // without waiting. Runs are told apart by name, so that reloading the tasks does not discard a
  // banner still on its way.
  const loader =
    <Name extends keyof typeof data>(name: Name, request: () => Promise<(typeof data)[Name]>) =>
    async () => {
      const isNewest = newestRun(data, name)
      try {
        const answer = await request()
        if (isNewest()) data[name] = answer
      } catch (failure) {
        logFailure(`points home: loading ${name} failed`, failure)
      }
    }

  const loadBalance = loader('pointsInfo', qeeryUserJf)
  const loadRules = loader('rules', userPointsRule)
  const blockLoaders = {
    signIn: loader('detail', queryStartActivity),
    banner: loader('banner', queryIndexBanner),
    points: loader('goodsList', queryJxGoodsTop),
    task: loader('taskList', queryMyTaskList),
  }

  async function load() {
    const isNewest = newestRun(data, 'page')
    void loadBalance()
    // The content is merged before the filter, so an isShow inside it decides too.
    const blocks = (await queryIndexConfig()).map(withContent).filter(({ isShow }) => isShow === 1)
    // The recommendations are asked for only when no block is left.
    const isEmpty = !blocks.length && !(await hasRecommendList())
    // Comes after both waits, so that an overtaken load neither redirects nor replaces the blocks.
    if (!isNewest()) return
    // A user who has gone to another page is not redirected; the load then goes on and sets an
    // empty list of blocks.
    if (isEmpty && isInFront()) return void (await redirect(recordsUrl))

    home.blocks = blocks.map(({ type }) => type)
    // A block type without a loader is skipped here but stays in the list.
    for (const type of home.blocks) void blockLoaders[type]?.()
    void loadRules()
  }

  const home = reactive({
    data,
    /** The blocks that are switched on, in their order; undefined until the first load. */
    blocks: undefined as PointsHomeBlock['type'][] | undefined,
    load,
    loadSignIn: blockLoaders.signIn,
    /** After something has earned points. */
    loadEarnings: () => void Promise.all([loadBalance(), blockLoaders.task()]),
  })
  return home
}

async function hasRecommendList() {
  // One item is enough to tell whether the list is empty.
  const page = await recommendProductList({
    pageSize: 1,
    pageNum: 1,
    recommendPosition: RECOMMEND_POSITION,
  })
  return Boolean(page?.list?.length)
}
