import { reactive, watch } from 'vue'
import { sleep, useTimer } from '@/kit/timers'
import { flashSaleTab, floorsAround, tabOfSection } from './floors'

/** After a jump, the page's position doesn't move the tab: the last floor may not reach the top. */
const lockTime = 400

interface FloorTabsOptions {
  fixItem: () => string
  scrollToTab: (tab: number) => void
}

/** The current floor tab, and the floors that may load their goods because of it. */
export function useFloorTabs({ fixItem, scrollToTab }: FloorTabsOptions) {
  const lockTimer = useTimer()
  let isLocked = false
  /** The tapped tab, until its goods have come or failed. */
  let awaitedTab: number | undefined
  const loadingFloors = new Set<number>()

  const tabs = reactive({
    current: flashSaleTab,
    /** Only grows. */
    activeFloors: new Set([0]),
    choose,
    setLoading,
  })

  function setCurrent(tab: number) {
    if (tab === tabs.current) return
    tabs.current = tab
    for (const floor of floorsAround(tab)) tabs.activeFloors.add(floor)
  }

  function lock() {
    isLocked = true
    lockTimer.after(lockTime, () => (isLocked = false))
  }

  async function choose(tab: number) {
    setCurrent(tab)
    lock()
    awaitedTab = tab
    await scrollIfReady()
  }

  async function setLoading(floor: number, isLoading: boolean) {
    if (isLoading) return void loadingFloors.add(floor)
    loadingFloors.delete(floor)
    await scrollIfReady()
  }

  /** Also waits for the floors above the chosen one, whose goods would push it down. */
  async function scrollIfReady() {
    await sleep(0) // the floors render, and the newly active ones send their requests
    const tab = awaitedTab
    if (tab === undefined || [...loadingFloors].some((floor) => floor < tab)) return
    awaitedTab = undefined
    lock()
    scrollToTab(tab)
  }

  function follow(section: string) {
    if (isLocked) return
    awaitedTab = undefined // the user has scrolled elsewhere meanwhile
    setCurrent(tabOfSection(section))
  }

  watch(fixItem, follow)
  if (fixItem()) follow(fixItem())

  return tabs
}
