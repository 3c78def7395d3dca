import { service } from '@/framework'

/** A province, a city or a district, each with those of the next level. */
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
  })

/** The whole country, asked for once. After a failure, of which the user knows, there is nothing. */
export function getAreaByLevel(level = 3): Promise<AreaNode[] | undefined> {
  areas ??= requestAreas(level).catch(() => (areas = undefined))
  return areas
}
