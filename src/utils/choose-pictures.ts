/*
 * Opens the picture chooser and deals with its failures. On Android a banner about permissions may
 * be raised alongside; a failure is logged, matched against the known refusals and, if one fits,
 * answered by a dialog that leads to the settings.
 */
import { bus } from '@/kit/bus'
import { device } from '@/kit/device'
import { showModal } from '@/kit/feedback'
import { host } from '@/kit/host'
import { allowsCamera, chooseMedia } from '@/kit/media'
import type { MediaRequest } from '@/kit/media'

interface ChooserFailure {
  code?: number
  message?: string
}

const androidCameraDenied = 11
const iosPermissionDenied = 2

const cameraRefused = {
  title: '无法访问摄像头',
  content: '当前无摄像头访问权限，建议前往设置',
}
const albumRefused = {
  title: '无法访问相册',
  content: '当前无系统相册访问权限，建议前往设置',
}

let hasShownBanner = false

/** Resolves with an empty list when the user cancels or the permission is denied. */
export async function choosePictures(request: Omit<MediaRequest, 'kind'>): Promise<File[]> {
  // Not awaited, so the chooser doesn't wait for the permission check.
  if (device.os === 'android') void explainPermissions()
  try {
    return await chooseMedia({ ...request, kind: 'image' })
  } catch (failure) {
    console.error('the picture chooser has failed', failure)
    // The caller gets its empty list while the dialog may still be open.
    void offerSettings(failure as ChooserFailure)
    return []
  }
}

async function explainPermissions() {
  if ((await allowsCamera()) || hasShownBanner) return
  bus.emit('toastHeadTips')
  hasShownBanner = true
}

async function offerSettings(failure: ChooserFailure) {
  const refusal = findRefusal(failure)
  if (refusal && (await showModal({ ...refusal, confirmText: '前往设置' }))) {
    await host.openSettings?.()
  }
}

function findRefusal({ code, message }: ChooserFailure) {
  if (device.os === 'android' && message === 'chooseImage:fail No Permission') {
    // After a refusal the next call may explain the permissions again.
    hasShownBanner = false
    return code === androidCameraDenied ? cameraRefused : albumRefused
  }
  // Code 2 covers both refusals, so the message decides; other codes give `undefined` and no
  // dialog.
  if (code === iosPermissionDenied)
    return message === 'chooseImage:fail No filming permission' ? cameraRefused : albumRefused
}
