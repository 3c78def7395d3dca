/*
 * Shows the app's permissions as checkboxes, ticked as they stand, and hands the new state to
 * `call`. A second dialog asks about the floating window, where a refusal changes nothing and is
 * swallowed.
 */
import type { Permissions } from '../features/device/phone-section.ts'
import { html } from '../html.ts'
import { call } from './call.ts'
import { ask } from './sheet.ts'

const labels: Record<keyof Permissions, string> = {
  notifications: '通知',
  camera: '摄像头',
  album: '相册',
}

/** The phone's settings screen for the app's permissions. */
export async function showSettings(permissions: Permissions) {
  const names = Object.keys(labels) as (keyof Permissions)[]
  const fields = await ask({
    title: 'QOV 的权限',
    content: html`${names.map(
      (name) => html`
        <label>
          <span>${labels[name]}</span>
          <input type="checkbox" name="${name}" ${permissions[name] ? 'checked' : ''} />
        </label>
      `,
    )}`,
    accept: '返回 QOV',
  })
  // Form data leaves out unticked boxes, so this walks `names` instead of the fields. With only
  // the camera ticked it sends 'yes' for `camera` and '' for the other two.
  call('allow', Object.fromEntries(names.map((name) => [name, fields.has(name) ? 'yes' : ''])))
}

export const askForFloatingWindow = () =>
  ask({
    title: '悬浮窗权限',
    content: html`<p>允许 QOV 显示在其他应用的上层？</p>`,
    refuse: '不允许',
    accept: '允许',
  }).then(
    () => call('switch-floating-window'),
    () => {},
  )
