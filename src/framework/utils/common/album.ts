/*
 * Saves pictures and videos to the album and tells the user how it went. Both exports go through
 * `save`, which toasts success, explains a denied permission or toasts any other failure, and then
 * rethrows the error.
 */
import { saveToAlbum } from '@/kit/album'
import type { AlbumFailure } from '@/kit/album'
import { bus } from '@/kit/bus'
import { device } from '@/kit/device'
import { storage } from '@/kit/storage'
import { explainAlbumPermission, isAlbumDenied } from '@/utils/album-permission'
import { quietFailure } from '../../hooks'
import { $toast } from './feedback'

declare module '@/kit/bus' {
  interface BusEvents {
    /** The system is about to ask for a permission; the page should explain why. */
    toastHeadTips: []
  }
}

/** Resolves with the path of the saved picture. */
export async function $saveImg(path: string, toast = true, modal = true): Promise<string> {
  if (device.os === 'android' && storage.get('plus_gallery_save') !== 'ok') {
    bus.emit('toastHeadTips')
  }
  return save(path, toast ? '图片已保存相册' : '', modal)
}

/**
 * By the time `save` rejects, it has already shown a dialog or toast, so callers get
 * `quietFailure` instead of the error.
 */
export const $saveVideo = (path: string): Promise<string> =>
  save(path, '保存成功', true).catch(() => Promise.reject(quietFailure))

async function save(path: string, success: string, showsDialog: boolean): Promise<string> {
  try {
    const saved = await saveToAlbum(path)
    // An empty text turns off the success toast only.
    if (success) void $toast(success)
    return saved
  } catch (error) {
    const failure = error as AlbumFailure
    if (!isAlbumDenied(failure)) void $toast(failure.message)
    else if (showsDialog) void explainAlbumPermission()
    throw error
  }
}
