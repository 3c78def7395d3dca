import { saveToAlbum } from '@/kit/album'
import type { AlbumFailure } from '@/kit/album'
import { bus } from '@/kit/bus'
import { device } from '@/kit/device'
import { showModal } from '@/kit/feedback'
import { storage } from '@/kit/storage'
import { quietFailure } from '../../hooks'
import { $toast } from './feedback'

declare module '@/kit/bus' {
  interface BusEvents {
    /** The system is about to ask for a permission; the page should explain why. */
    toastHeadTips: []
  }
}

const permissionErrorCodes = [2, 12]

/** Resolves with the path of the saved picture. */
export async function $saveImg(path: string, toast = true, modal = true): Promise<string> {
  if (device.os === 'android' && storage.get('plus_gallery_save') !== 'ok') {
    bus.emit('toastHeadTips')
  }
  return save(path, toast ? '图片已保存相册' : '', modal)
}

export const $saveVideo = (path: string): Promise<string> =>
  save(path, '保存成功', true).catch(() => Promise.reject(quietFailure))

async function save(path: string, success: string, showsDialog: boolean): Promise<string> {
  try {
    const saved = await saveToAlbum(path)
    if (success) void $toast(success)
    return saved
  } catch (error) {
    const { code, message } = error as AlbumFailure
    if (!permissionErrorCodes.includes(code)) void $toast(message)
    else if (showsDialog) void explainPermission()
    throw error
  }
}

const explainPermission = () =>
  showModal({
    title: '提示',
    content: '请在应用权限里设置允许使用相册权限后重试',
    showCancel: false,
    confirmText: '知道了',
  })
