import type { AlbumFailure } from '@/kit/album'
import { showModal } from '@/kit/feedback'

const permissionErrorCodes = [2, 12]

export const isAlbumDenied = ({ code }: AlbumFailure) => permissionErrorCodes.includes(code)

export const explainAlbumPermission = () =>
  showModal({
    title: '提示',
    content: '请在应用权限里设置允许使用相册权限后重试',
    showCancel: false,
    confirmText: '知道了',
  })
