import { reactive, watch } from 'vue'
import { pageScroller } from '@/kit/pages/scroller'

const scrollDuration = 100
const holdDuration = 100
const groupGap = 10

interface GroupTabsOptions {
  scrollTop: () => number
  groupElements: () => Element[]
}

/** Highlights the tab of the group in view, and scrolls to a group when its tab is tapped. */
export function useGroupTabs({ scrollTop, groupElements }: GroupTabsOptions) {
  const tabs = reactive({ current: 0, scrollTo })
  let isScrolling = false
  /** Ignored by the watcher: a short last group never reaches the top, but its tab stays active. */
  let offsetAfterTap = -1

  watch(scrollTop, (offset) => {
    if (isScrolling || offset === offsetAfterTap) return
    const boxes = groupElements().map((element) => element.getBoundingClientRect())
    const index = boxes.findIndex(({ bottom }) => bottom - boxes[0]!.top > offset)
    if (index >= 0) tabs.current = index
  })

  /** Measures the target in every frame and holds it, because lines get their height only when near. */
  async function scrollTo(index: number) {
    const groups = groupElements()
    const scroller = pageScroller(groups[0]!)!
    const topOf = (group: number) => groups[group]!.getBoundingClientRect().top
    const start = performance.now()
    const from = scroller.scrollTop
    isScrolling = true
    for (let elapsed = 0; elapsed < scrollDuration + holdDuration;) {
      elapsed = (await new Promise(requestAnimationFrame)) - start
      const progress = Math.min(1, elapsed / scrollDuration)
      const target = index && topOf(index) - topOf(0) + groupGap
      scroller.scrollTop = from + progress * (target - from)
    }
    isScrolling = false
    offsetAfterTap = scroller.scrollTop
    tabs.current = index
  }

  return tabs
}
