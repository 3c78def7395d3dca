import { shallowReactive } from 'vue'
import type { Page } from './pages/page'
import { closeOnBack, onStackChange, pages, topPage } from './pages/stack'

export interface ToastOptions {
  title: string
  icon?: 'none' | 'success' | 'error'
  duration?: number
}

export interface Loading {
  title: string
  /** Blocks taps on the page. */
  mask: boolean
  page?: Page
  hide(): void
}

export interface ModalOptions {
  title?: string
  content?: string
  showCancel?: boolean
  cancelText?: string
  confirmText?: string
  /** Only its buttons close it: the back key doesn't, nor does the closing of its page. */
  persistent?: boolean
  /** It opens by itself. */
  unasked?: boolean
}

interface OpenModal extends ModalOptions {
  id: number
  page?: Page
  releaseBackKey(): void
  resolve(confirmed: boolean): void
}

export const feedback = shallowReactive({
  toast: null as ToastOptions | null,
  loadings: [] as Loading[],
  modals: [] as OpenModal[],
})

/** Resolves after the toast's duration, even when a later toast has replaced it. */
export function showToast(options: ToastOptions): Promise<void> {
  const toast = { ...options }
  feedback.toast = toast
  return new Promise((resolve) => {
    setTimeout(() => {
      if (feedback.toast === toast) feedback.toast = null
      resolve()
    }, options.duration ?? 2500)
  })
}

/**
 * Shows the loading indicator on the top page until `hide` is called on the result, whose `title`
 * may be changed meanwhile. Overlapping callers share the indicator: it stays until the last is done.
 */
export function showLoading(title: string, { mask = false } = {}): Loading {
  const loading: Loading = shallowReactive({
    title,
    mask,
    page: topPage(),
    hide() {
      feedback.loadings = feedback.loadings.filter((other) => other !== loading)
    },
  })
  feedback.loadings = [...feedback.loadings, loading]
  return loading
}

/** Only the top page's: a mask must not block the login page that its request is waiting for. */
export const visibleLoadings = () => feedback.loadings.filter(({ page }) => page === topPage())

let lastModalId = 0

/** Dialogs are queued. Resolves with whether the user has confirmed; with false if the page closes. */
export function showModal(options: ModalOptions): Promise<boolean> {
  return new Promise((resolve) => {
    const page = options.persistent ? undefined : topPage()
    const modal = { ...options, id: ++lastModalId, page, releaseBackKey: takeBackKey(), resolve }
    feedback.modals = [...feedback.modals, modal]
  })
}

export function answerModal(confirmed: boolean, modal = feedback.modals[0]) {
  if (!modal) return
  feedback.modals = feedback.modals.filter((other) => other !== modal)
  modal.releaseBackKey()
  modal.resolve(confirmed)
}

const takeBackKey = () => closeOnBack(() => feedback.modals[0]?.persistent || answerModal(false))

/** Cancels the dialogs of closed pages, and keeps the back key on those that remain on screen. */
export function tieModalsToPages() {
  let lastTop = topPage()
  onStackChange(() => {
    if (lastTop === topPage()) return
    lastTop = topPage()
    for (const modal of feedback.modals) {
      if (modal.page && !pages.includes(modal.page)) answerModal(false, modal)
      else {
        modal.releaseBackKey()
        modal.releaseBackKey = takeBackKey()
      }
    }
  })
}
