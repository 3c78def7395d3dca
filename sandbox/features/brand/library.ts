/*
 * Serves the activity zone: the groups, the cards of a group, an activity's details and its
 * materials. The cards carry a red dot until the user opens the details, which adds the activity
 * to that user's list in the `opened` table. `findActivity`, `columnIdsOf` and `describeMaterial`
 * are shared with the download endpoints, so both treat ids and files alike.
 */
import type {
  activityFacelist,
  detailInfo,
  FaceToFaceMaterial,
  MaterialRequest,
  requestMaterialList,
  twoLevelActivityFacelist,
} from '@/service/face-to-face'
import { MATERIAL_TYPE, UPDATE_SORT } from '@/service/face-to-face/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cursorPage, pageOf } from '../../gateway/paging.ts'
import { picture } from '../../pictures.ts'
import { shopDay, shopTime } from '../../shop-time.ts'
import { table } from '../../world.ts'
import { activities, groups, materialsOf } from './activities.ts'

/** The ids of the activities that each user has opened, by uid. */
const opened = table('openedBrandActivities', (): Record<number, number[]> => ({}))
/**
 * Stores an empty list on first use and returns the stored array itself, so a push to the result
 * is kept in the world.
 */
const openedBy = ({ world, account }: Call<unknown>) => (opened(world)[account.uid] ??= [])
const newActivityIds = [1, 2]

/**
 * Ids may arrive as text, hence the conversion; an id that matches nothing is refused.
 */
export function findActivity(id: unknown) {
  const activity = activities.find((one) => one.id === Number(id))
  if (!activity) throw new Refusal('活动不存在或已下线')
  return activity
}

/**
 * An empty or absent column gives an empty list, which `materialsOf` takes as all columns.
 */
export const columnIdsOf = (columnId: unknown) => (columnId ? [Number(columnId)] : [])

export function describeMaterial({
  updatedAt,
  ...material
}: ReturnType<typeof materialsOf>[number]): FaceToFaceMaterial {
  // Converting to numbers drops leading zeros, so a day of 2026-04-10 reads 4月10日.
  const [, month, date] = shopDay(updatedAt).split('-').map(Number)
  const updateMinuteStr = shopTime(updatedAt).slice(11, 16)
  return { ...material, updateDayStr: `${month}月${date}日`, updateMinuteStr, downloadEnable: true }
}

export const endpoints: Endpoints = {
  'POST /pym-activity/api/auth/face_to_face/list': (): Answer<typeof activityFacelist> => groups,

  'POST /pym-activity/api/auth/face_to_face/activity_list'(
    call: Call,
  ): Answer<typeof twoLevelActivityFacelist> {
    const { relateFaceToFaceId: group, pk } = call.fields
    // Without a group the cards of all activities are listed.
    const cards = activities
      .filter(({ groupId }) => !group || groupId === Number(group))
      .map(({ id, cover }) => ({
        id,
        backImage: picture(cover),
        redPoint: newActivityIds.includes(id) && !openedBy(call).includes(id),
      }))
    return cursorPage(cards, pk)
  },

  'POST /pym-activity/api/auth/face_to_face/detail_info'(call: Call): Answer<typeof detailInfo> {
    const activity = findActivity(call.fields.id)
    const { id, title, subTitle, cover, startsAt, columns } = activity
    const backImage = picture(cover)
    // Recorded after the activity is found, and once per user, which clears the red dot on the
    // next list.
    if (!openedBy(call).includes(id)) openedBy(call).push(id)
    // Counts across all columns: activity 1 has 39 pictures and 4 videos.
    const count = (type: number) => materialsOf(activity).filter((one) => one.type === type).length
    return {
      title,
      subTitle,
      backImage,
      shareImage: id === 1 ? backImage : '',
      startTime: shopDay(startsAt),
      activityDay: 7,
      imageNum: count(MATERIAL_TYPE.PICTURE),
      videoNum: count(MATERIAL_TYPE.VIDEO),
      imageConfig: 'imageView2/2/w/540/q/85',
      columnList: columns.map(({ id, title, files }) => ({
        id,
        title,
        backImage: picture(files[0]!),
      })),
    }
  },

  'POST /pym-activity/api/auth/face_to_face/material_list'({
    fields,
  }: Call<MaterialRequest>): Answer<typeof requestMaterialList> {
    const { faceToFaceId, columnId, type, updateSort } = fields
    const rows = materialsOf(findActivity(faceToFaceId), columnIdsOf(columnId)).filter(
      (material) => !type || material.type === type,
    )
    // Sorts ascending for any order asked for, then reverses for descending. Reversing also turns
    // round the files of one batch, which share a time. With no order given, the files stay in
    // column order.
    if (updateSort) rows.sort((one, other) => one.updatedAt - other.updatedAt)
    if (updateSort === UPDATE_SORT.DESCENDING) rows.reverse()
    // Paging comes last, so that pages are cut from the filtered and sorted rows.
    return pageOf(rows.map(describeMaterial), fields)
  },
}
