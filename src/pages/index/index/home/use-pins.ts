import { onBeforeUnmount, onMounted, reactive, watch } from 'vue'
import type { HomeStyle } from '@/components/home/home-style'
import { pageScroller } from '@/kit/pages/scroller'
import type { HomeConfig } from '@/service/home'
import { estimateGoodsHeight, estimateSlotsTop, sectionAt } from './offsets'
import type { FloorOffset, Offsets } from './offsets'

interface PinsOptions {
  /** Everything above the floors; its last child is the slot area. */
  topBlock: () => HTMLElement
  barHeight: number
}

/**
 * Tracks which section of the feed has reached the header and is pinned below it. The offsets are
 * estimated from the configuration first, and measured once the goods are rendered.
 */
export function usePins({ topBlock, barHeight }: PinsOptions) {
  const offsets = reactive<Offsets>({ slots: 0, floors: 0, eachFloor: [] })
  // Measured on every resize, because the goods are rendered only as they come near.
  const resizeObserver = new ResizeObserver(measure)
  let scroller: HTMLElement | null = null
  // Kept, because reading it in the middle of rendering forces a layout.
  let scrollTop = 0

  const pins = reactive({
    offsets,
    /** "activity" for the slot tabs, "floor" plus a floor's index, or empty. */
    fixItem: '',
    estimateSlots,
    estimateFloors,
    setFloorTop,
  })

  function estimateSlots(style: HomeStyle, config: HomeConfig) {
    offsets.slots = estimateSlotsTop(style, config, barHeight)
  }

  function estimateFloors(style: HomeStyle, slotCount: number, goodsCount: number) {
    offsets.floors = offsets.slots + estimateGoodsHeight(style, slotCount, goodsCount)
    resizeObserver.observe(topBlock())
  }

  function setFloorTop(floor: FloorOffset) {
    const others = offsets.eachFloor.filter(({ index }) => index !== floor.index)
    offsets.eachFloor = [...others, floor].sort((one, other) => other.top - one.top)
  }

  function measure() {
    const block = topBlock()
    if (!block.offsetHeight) return // a page below several others has no layout
    const { top } = block.lastElementChild!.getBoundingClientRect()
    offsets.slots = top - block.getBoundingClientRect().top
    offsets.floors = block.offsetHeight
  }

  function update() {
    pins.fixItem = sectionAt(scrollTop + barHeight, offsets)
  }

  function onScroll() {
    scrollTop = scroller!.scrollTop
    update()
  }

  watch(offsets, update)

  onMounted(() => {
    scroller = pageScroller(topBlock())
    scroller?.addEventListener('scroll', onScroll, { passive: true })
  })

  onBeforeUnmount(() => {
    scroller?.removeEventListener('scroll', onScroll)
    resizeObserver.disconnect()
  })

  return pins
}
