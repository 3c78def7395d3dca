/*
 * Wraps the home feed's secondary blocks as async components whose code stays unrequested until
 * `allowBlocks` is called. Rendering a block starts its loader, which waits on the shared
 * `allowed` promise and then imports the code. Meanwhile a spacer stands in, as high as the block
 * is expected to be if its height can be told beforehand.
 */
import { defineAsyncComponent, h } from 'vue'
import type { Component, FunctionalComponent } from 'vue'
import { columnHeight } from '@/components/home/columns'
import type { HomeStyle } from '@/components/home/home-style'
import { store } from '@/framework/store'
import { rpx } from '@/kit/rpx'
import type { HomeChannel } from '@/service/home'
import { animationStrip } from './offsets'

type HeightOf = (props: { homeStyle: HomeStyle; item: HomeChannel }) => number

const retryDelay = 2000

/** Lets the blocks' code load. The feed calls it when its first goods are on screen. */
export let allowBlocks: () => void
/**
 * The executor runs at once, so `allowBlocks` is set as soon as this module has been evaluated.
 * Calling it again has no effect.
 */
const allowed = new Promise<void>((resolve) => (allowBlocks = resolve))

/** Until its code has loaded, a block keeps its place free, so that the goods below don't move. */
function lazy<Block extends Component>(load: () => Promise<Block>, heightOf?: HeightOf) {
  const spacer: FunctionalComponent<Parameters<HeightOf>[0]> = (props) => {
    const height = heightOf?.(props)
    return height ? h('div', { style: { height: rpx(height) } }) : null
  }
  // Declared, so that Vue passes `home-style` from a template as `homeStyle`.
  spacer.props = ['homeStyle', 'item']
  spacer.inheritAttrs = false
  return defineAsyncComponent({
    loader: () => allowed.then(load),
    loadingComponent: spacer,
    delay: 0,
    // Retries without limit. The spacer stays in place meanwhile, since the load still counts as
    // pending.
    onError: (_error, retry) => setTimeout(retry, retryDelay),
  })
}

/**
 * The blocks taken from here share one module, which is fetched once.
 */
const blocks = () => import('@/components/home/blocks')

export const AnimationItem = lazy(
  async () => (await blocks()).AnimationItem,
  () => animationStrip,
)
export const Bullets = lazy(async () => (await blocks()).Bullets)
export const FloatBox = lazy(async () => (await blocks()).FloatBox)
export const FloorList = lazy(
  async () => (await import('@/components/home/floor-list.vue')).default,
)
export const HomeColumn = lazy(
  async () => (await blocks()).HomeColumn,
  ({ item }) => columnHeight(item, !!store.user.myUserId),
)
export const HomeNotice = lazy(
  async () => (await blocks()).HomeNotice,
  ({ homeStyle }) => homeStyle.notice.height,
)
export const LiveSquareEntry = lazy(async () => (await blocks()).LiveSquareEntry)
export const UnreadDot = lazy(async () => (await blocks()).UnreadDot)
