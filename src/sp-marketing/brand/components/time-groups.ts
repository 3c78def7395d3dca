/*
 * Arranges materials by day, and within a day by minute, for display under headings.
 */
import type { FaceToFaceMaterial } from '@/service/face-to-face'

/** Groups neighbours that have the same label, so the list keeps its order. */
function groupBy(materials: FaceToFaceMaterial[], field: 'updateDayStr' | 'updateMinuteStr') {
  const groups: { label?: string; materials: FaceToFaceMaterial[] }[] = []
  for (const material of materials) {
    const last = groups.at(-1)
    // Only the last group is compared: labels A, B, A give three groups, not two.
    if (last && last.label === material[field]) last.materials.push(material)
    else groups.push({ label: material[field], materials: [material] })
  }
  return groups
}

/**
 * Minutes are grouped inside a day, so equal minute labels on two days stay apart.
 */
export const timeGroups = (list: FaceToFaceMaterial[]) =>
  groupBy(list, 'updateDayStr').map(({ label, materials }) => ({
    label,
    moments: groupBy(materials, 'updateMinuteStr'),
  }))
