import type { ExtractPropTypes, PropType } from 'vue'
import type { QuickComment } from '@/service/live'

export const quickCommentProps = {
  liveQuickCommentsVo: { type: Array as PropType<QuickComment[]>, required: true },
  liveCommentSettingVo: {
    type: Object as PropType<{ isQuickCommentEnabled?: number }>,
    required: true,
  },
} as const

/** The room's quick comments of one type; none while they are switched off. */
export const quickCommentsOf = (room: ExtractPropTypes<typeof quickCommentProps>, type: number) =>
  room.liveCommentSettingVo.isQuickCommentEnabled === 1
    ? room.liveQuickCommentsVo.filter(({ commentType }) => commentType === type)
    : []
