import { reactive } from 'vue'
import { closeOnBack } from './pages/stack'

export interface ToastOptions {
  title: string
  icon?: 'none' | 'success'
  duration?: number
}

export interface ModalOptions {
  title?: string
  content?: string
  showCancel?: boolean
  cancelText?: string
  confirmText?: string
}

interface OpenModal extends ModalOptions {
  answer(confirmed: boolean): void
}

export const feedback = reactive({
  toast: null as ToastOptions | null,
  loading: '',
  modals: [] as OpenModal[],
})

/** Resolves after the toast's duration, even when a later toast has replaced it. */
export function showToast(options: ToastOptions): Promise<void> {
  feedback.toast = options
  const shown = feedback.toast
  return new Promise((resolve) => {
    setTimeout(() => {
      if (feedback.toast === shown) feedback.toast = null
      resolve()
    }, options.duration ?? 2500)
  })
}

export function showLoading(title: string) {
  feedback.loading = title
}

export function hideLoading() {
  feedback.loading = ''
}

/** Dialogs wait for each other. Resolves with whether the user has confirmed. */
export function showModal(options: ModalOptions): Promise<boolean> {
  return new Promise((resolve) => {
    const forget = closeOnBack(() => answerModal(false))
    feedback.modals.push({
      ...options,
      answer(confirmed) {
        forget()
        resolve(confirmed)
      },
    })
  })
}

export const answerModal = (confirmed: boolean) => feedback.modals.shift()?.answer(confirmed)
