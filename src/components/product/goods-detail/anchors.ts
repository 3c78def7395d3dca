const anchors = ['bannerbox', 'grassShow', 'goodsInfo'] as const

export type Anchor = (typeof anchors)[number]

/** How far the page scrolls until each of them stands right below the bar at its top. */
export type Places = Record<Anchor, number>

/** A part that is missing has the place of the next one. */
export function measurePlaces(root: HTMLElement, topBarHeight: number): Places {
  const { top } = root.getBoundingClientRect()
  const sections = [...root.children] as HTMLElement[]
  const placeOf = (anchor: Anchor) => {
    const section = sections.find(({ dataset }) => dataset.section === anchor)
    return section && Math.floor(section.getBoundingClientRect().top - top - topBarHeight)
  }
  const goodsInfo = placeOf('goodsInfo') ?? 0
  return { bannerbox: 0, grassShow: placeOf('grassShow') ?? goodsInfo, goodsInfo }
}

export const anchorAt = (places: Places, scrollTop: number): Anchor =>
  anchors.findLast((anchor) => Math.floor(scrollTop) >= places[anchor])!
