/*
 * Answers the points home page with its blocks and two fixed banners. The blocks are state of the
 * world, which the panel's section changes.
 */
import type { PointsHomeBlock, queryIndexBanner, queryIndexConfig } from '@/service/integral'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { topicLink } from '../../links.ts'
import { picture } from '../../pictures.ts'
import { table } from '../../world.ts'

/**
 * A hidden block stays in the list with `isShow` 0, so the panel can find it again to show it.
 */
export const homeBlocks = table('pointsHomeBlocks', (): PointsHomeBlock[] => [
  { type: 'signIn', isShow: 1 },
  { type: 'banner', isShow: 1 },
  { type: 'points', isShow: 1 },
  { type: 'task', isShow: 1 },
])

export const endpoints: Endpoints = {
  'GET /pym-user/api/auth/user/points/config': ({ world }: Call): Answer<typeof queryIndexConfig> =>
    homeBlocks(world),

  'POST /pym-activity/api/auth/points/banner/list': (): Answer<typeof queryIndexBanner> => [
    { backImg: picture('banner-points.webp'), image: '#0a3538', jump: topicLink('member') },
    { backImg: picture('scenes/picnic.webp'), image: '#cfdfcb', jump: topicLink('trip') },
  ],
}
