import { copyText } from '@/kit/clipboard'
import { showModal, showToast } from '@/kit/feedback'
import type { ModalOptions, ToastOptions } from '@/kit/feedback'

/** Resolves when the toast's duration has passed. */
export const $toast = (
  title: string,
  icon: ToastOptions['icon'] = 'none',
  duration = 2500,
): Promise<void> => showToast({ title, icon, duration })

/**
 * Rejects with an empty string when the user declines, which ends the flow of an order action.
 * Everything else asks with `showModal`.
 */
export async function $showModal(options: ModalOptions): Promise<void> {
  if (!(await showModal(options))) throw ''
}

export async function $copy(text: string | number, tip = '') {
  if (await copyText(String(text))) void $toast(tip || '内容已复制', 'success')
}
