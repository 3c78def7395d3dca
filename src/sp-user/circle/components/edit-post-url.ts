import type { CircleMaterial } from '@/service/circle'
import { POST_TYPE } from '@/service/circle'

/** The form for a stored post. `gotype` is the number of pages that publishing goes back. */
export const editPostUrl = ({ id, classType }: CircleMaterial, gotype: 1 | 2) =>
  `/sp-user/circle/releaseplanting?id=${id}&utype=${classType === POST_TYPE.PICTURES ? 2 : 3}&gotype=${gotype}`
