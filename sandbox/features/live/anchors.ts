/*
 * Holds the sample anchors, gives out their public form and keeps a list of followers for each,
 * empty at first.
 */
import type { LiveAnchor } from '@/service/live'
import { picture } from '../../pictures.ts'
import { table } from '../../world.ts'

const anchors: Record<number, { name: string; avatar: number }> = {
  71: { name: '小鹿试色间', avatar: 6 },
  72: { name: '南枝的包袋课', avatar: 7 },
  73: { name: '阿沫的慢居时光', avatar: 8 },
}

/**
 * Object keys are strings, so they are turned back into the numbers 71, 72 and 73.
 */
export const anchorIds = Object.keys(anchors).map(Number)

/**
 * The id must be one of anchorIds, or the lookup throws.
 */
export const anchorOf = (id: number): LiveAnchor => ({
  id,
  anchorName: anchors[id]!.name,
  anchorAvatar: picture(`avatar-${anchors[id]!.avatar}.webp`),
})

/** The uids of each anchor's followers. */
export const followers = table('anchorFollowers', (): Record<number, number[]> =>
  Object.fromEntries(anchorIds.map((id) => [id, []])),
)
