/*
 * Fetches the configured hot activities, pictures with optional links, with an empty list as
 * fallback.
 */
import { service } from '@/framework'

export interface HotActivity {
  imageUrl: string
  /** JSON text of a link. */
  jumpUrl?: string
}

export const getHotList = () =>
  service.postJson<HotActivity[]>({
    url: '/pym-activity/api/transform/hot_activity_config/list',
    fallback: [],
  })
