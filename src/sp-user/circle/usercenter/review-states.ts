/*
 * Maps a post's state to its label, its colour and the buttons offered for it. Each button's
 * handler gets the post, so a caller only has to look up the state and run the chosen action.
 */
import { $push } from '@/framework/utils/common'
import { bus } from '@/kit/bus'
import { showModal } from '@/kit/feedback'
import { OffShelfRevoke, POST_STATE } from '@/service/circle'
import type { CircleMaterial } from '@/service/circle'
import { afterRefusal } from '@/utils/after-refusal'
import { editPostUrl } from '../components/edit-post-url'

interface ReviewState {
  label: string
  color?: string
  /** By the button's text. */
  actions?: Record<string, (post: CircleMaterial) => unknown>
}

async function takeBack({ id }: CircleMaterial) {
  const content = '下架后，内容将移动到您的草稿箱同时清空点赞数等数据，可重新发布审核，是否下架？'
  if (!(await showModal({ title: '下架到草稿', content, confirmText: '确认下架' }))) return
  const update = () => bus.emit('circleUpdate')
  // The same update runs after a success and is handed to afterRefusal for a failed request, so
  // lists hear of the change through the bus.
  await OffShelfRevoke({ id }).catch(afterRefusal(update))
  update()
}

const resubmit = (post: CircleMaterial) => void $push(editPostUrl(post, 1))

/**
 * Nothing is sent here: confirming only opens the same editor as a resubmission.
 */
async function edit(post: CircleMaterial) {
  const content = '编辑后需要重新审核，点赞数等数据，会保留是否编辑？'
  if (await showModal({ title: '重新编辑', content, confirmText: '确认编辑' })) resubmit(post)
}

const showReason = ({ reason: content }: CircleMaterial) =>
  void showModal({ title: '查看原因', content, showCancel: false, confirmText: '我知道了' })

/**
 * A state outside this table gives undefined, and a draft has neither colour nor actions, so
 * callers must allow for both.
 */
export const reviewStates: Record<number, ReviewState | undefined> = {
  [POST_STATE.DRAFT]: { label: '草稿箱' },
  [POST_STATE.IN_REVIEW]: {
    label: '审核中',
    color: 'var(--color-notice-ink)',
    actions: { 撤销至草稿: takeBack },
  },
  [POST_STATE.REJECTED]: {
    label: '已驳回',
    color: 'var(--color-ink)',
    actions: { 查看原因: showReason, 重新提交: resubmit },
  },
  [POST_STATE.APPROVED]: {
    label: '已通过',
    color: 'var(--color-brand-deep)',
    actions: { 下架为草稿: takeBack, 编辑: edit },
  },
}
