/*
 * Turns the Vant area data into one province, city and district tree at module load, then flattens
 * it into triples indexed by district id. The endpoint serves the tree, while other modules look
 * up a district to learn its city and province.
 */
import { useCascaderAreaData } from '@vant/area-data'
import type { AreaNode, requestAreas } from '@/service/address'
import type { Answer, Endpoints } from '../../gateway/call.ts'

type Area = ReturnType<typeof useCascaderAreaData>[number]

/**
 * Recurses to the leaves, where the default gives districts an empty array, so every node has
 * children.
 */
const readArea = ({ value, text, children = [] }: Area): AreaNode => ({
  id: Number(value),
  name: text,
  children: children.map(readArea),
})

/** A municipality gets itself as its only city, holding all of its districts and counties. */
function mergeCities(province: AreaNode): AreaNode {
  // Only the first city's name is compared: equal to the province's, it marks a municipality, and
  // the districts of its sibling cities move under it too.
  const [city, ...others] = province.children!
  if (city!.name !== province.name) return province
  const districts = [city!, ...others].flatMap(({ children }) => children!)
  return { ...province, children: [{ ...city!, children: districts }] }
}

export const areas = useCascaderAreaData().map(readArea).map(mergeCities)

export interface District {
  province: AreaNode
  city: AreaNode
  region: AreaNode
}

export const districts = areas.flatMap((province) =>
  province.children!.flatMap((city) =>
    city.children!.map((region): District => ({ province, city, region })),
  ),
)

const districtsById = new Map(districts.map((district) => [district.region.id, district]))

export const findDistrict = (regionId: number) => districtsById.get(regionId)

export const endpoints: Endpoints = {
  'POST /pym-common/api/address/city': (): Answer<typeof requestAreas> => areas,
}
