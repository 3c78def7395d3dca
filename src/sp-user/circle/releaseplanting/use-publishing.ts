import { onScopeDispose, reactive } from 'vue'
import { $back, $toast } from '@/framework/utils/common'
import { bus } from '@/kit/bus'
import { showModal } from '@/kit/feedback'
import { usePage } from '@/kit/pages/own-page'
import { useTimer } from '@/kit/timers'
import { SendArticle } from '@/service/circle'
import type { MaterialSubmitRequest } from '@/service/circle'
import { mustAwaitUpload } from '@/utils/form-uploads'
import { useIsInFront } from '@/utils/in-front'
import { offerRecords } from '@/utils/offer-records'
import { findDraftId } from './find-draft'
import { isWorthKeeping, submitRequest } from './post-form'
import type { PostForm } from './post-form'

declare module '@/kit/bus' {
  interface BusEvents {
    /** A post was published or saved as a draft. */
    circleIndex: []
  }
}

const leaveDelay = 500

const offerOwnPosts = (isDraft: 0 | 1) =>
  offerRecords(
    '提交',
    '内容可能已保存',
    '我的素材',
    `/sp-user/circle/usercenter?tabIndex=${2 + isDraft}`,
  )

function announceChange() {
  bus.emit('circleIndex')
  bus.emit('refreshPage')
}

/** Sends the form for review or as a draft, and leaves the page afterwards. */
export function usePublishing(form: PostForm, pagesBack: () => number) {
  const page = usePage()
  const isInFront = useIsInFront()
  const timer = useTimer()
  const state = reactive({ isSending: false, isPublished: false })
  let isOpen = true
  let hasSent = false
  let stored: MaterialSubmitRequest | undefined

  // However the page is left, the lists below it must show what was stored, answered or not.
  onScopeDispose(() => {
    isOpen = false
    if (hasSent) announceChange()
  })

  /** Another page may have opened over this one meanwhile, and must stay. */
  function leave(count = 1) {
    if (isInFront()) $back(count)
  }

  /** The page can stay open after a draft was saved; sending again must replace that draft. */
  async function submit(isDraft: 0 | 1) {
    if (stored && !form.id) form.id = await findDraftId(stored)
    const request = submitRequest(form, isDraft)
    hasSent = true
    const answer = await SendArticle(request).catch(offerOwnPosts(isDraft))
    stored = request
    return answer
  }

  /** Resolves with nothing when the form was not sent, or the page has closed meanwhile. */
  async function send(isDraft: 0 | 1) {
    if (state.isSending || state.isPublished || mustAwaitUpload(page)) return
    state.isSending = true
    const answer = await submit(isDraft).finally(() => (state.isSending = false))
    return isOpen ? answer : announceChange()
  }

  async function publish() {
    if (form.isVideo && form.userDown === null) return void $toast('请选择是否允许下载视频')
    const answer = await send(0)
    if (!answer) return
    state.isPublished = true
    if (answer.needPop) {
      const content = '工作人员将尽快审核，审核通过即可展示'
      await showModal({ title: '发布成功', content, showCancel: false, confirmText: '我知道了' })
      leave(pagesBack())
    } else {
      void $toast('发布成功！')
      timer.after(leaveDelay, () => leave(pagesBack()))
    }
  }

  async function saveDraft() {
    if (!(await send(1))) return
    const content = '保存至 “朋友们的圈”-“个人中心”-“草稿箱”，您可以随时编辑并提交审核'
    if (await showModal({ title: '保存成功', content, confirmText: '我知道了' })) leave()
  }

  async function offerDraft() {
    const keeps = await showModal({
      title: '保存为草稿',
      content: '是否将本次编辑的内容，保存到草稿箱',
      cancelText: '不保存',
      confirmText: '保存至草稿',
      persistent: true, // a second press of the back key must not discard the form
    })
    if (keeps) await saveDraft()
    else leave()
  }

  const asksBeforeLeaving = () => !state.isSending && !state.isPublished && isWorthKeeping(form)

  return reactive({ state, publish, saveDraft, offerDraft, asksBeforeLeaving })
}
