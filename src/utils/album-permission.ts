import type { AlbumFailure } from '@/kit/album'
import { showModal, showToast } from '@/kit/feedback'

const permissionErrorCodes = [2, 12]

export const isAlbumDenied = ({ code }: AlbumFailure) => permissionErrorCodes.includes(code)

export const explainAlbumPermission = () =>
  showModal({
    title: '提示',
    content: '请在应用权限里设置允许使用相册权限后重试',
    showCancel: false,
    confirmText: '知道了',
  })

/** Tells how saving has ended; where the album is closed to the app, how to open it instead. */
export function tellSaved(outcome: string, failures: unknown[]) {
  if (failures.some((failure) => isAlbumDenied(failure as AlbumFailure)))
    void explainAlbumPermission()
  else void showToast({ title: outcome })
}
