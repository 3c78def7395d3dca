import { service } from '@/framework'

/** A province, city or district. */
export interface AreaNode {
  id: number
  name: string
  children?: AreaNode[]
}

export interface AreaSelection {
  province: AreaNode
  city: AreaNode
  area?: AreaNode
}

let areas: Promise<AreaNode[] | undefined> | undefined

export const requestAreas = (level: number) =>
  service.postForm<AreaNode[]>({
    url: '/pym-common/api/address/city',
    data: { level },
    loadingText: '加载中...',
    needsData: true,
  })

/**
 * Loads the area tree once. A failure shows its toast, resolves with undefined and is not cached.
 */
export function getAreaByLevel(level = 3): Promise<AreaNode[] | undefined> {
  areas ??= requestAreas(level).catch(() => (areas = undefined))
  return areas
}
