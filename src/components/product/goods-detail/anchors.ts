const anchors = ['bannerbox', 'grassShow', 'goodsInfo'] as const

export type Anchor = (typeof anchors)[number]

/** The scroll position at which each section is right below the header. */
export type AnchorOffsets = Record<Anchor, number>

/** A missing section gets the offset of the next one. */
export function measureAnchors(root: HTMLElement, topBarHeight: number): AnchorOffsets {
  const { top } = root.getBoundingClientRect()
  const sections = [...root.children] as HTMLElement[]
  const offsetOf = (anchor: Anchor) => {
    const section = sections.find(({ dataset }) => dataset.section === anchor)
    return section && Math.floor(section.getBoundingClientRect().top - top - topBarHeight)
  }
  const goodsInfo = offsetOf('goodsInfo') ?? 0
  return { bannerbox: 0, grassShow: offsetOf('grassShow') ?? goodsInfo, goodsInfo }
}

export const anchorAt = (offsets: AnchorOffsets, scrollTop: number): Anchor =>
  anchors.findLast((anchor) => Math.floor(scrollTop) >= offsets[anchor])!
