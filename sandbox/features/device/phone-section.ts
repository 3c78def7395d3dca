/*
 * Holds the phone's permissions and lets the panel and the app's calls act on them and on the
 * messenger. The switches flip what is stored, and `show` reads it afresh on each rendering.
 * Passing the table functions `permissions` and `messenger` as calls answers with the stored
 * objects themselves.
 */
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { table } from '../../world.ts'
import { authorize, messenger, sendCard } from './messenger.ts'

/** The permissions that the phone's user has granted to the app. */
export interface Permissions {
  notifications: boolean
  camera: boolean
  album: boolean
}

const permissions = table('permissions', (): Permissions => ({
  notifications: false,
  camera: true,
  album: true,
}))

export const phoneSection: Section = {
  title: '手机',

  show(world) {
    const { isInstalled } = messenger(world)
    const { album } = permissions(world)
    return html`
      <form action="/sandbox/switch-messenger">
        微信${isInstalled ? '已安装' : '未安装'}
        <button>${isInstalled ? '卸载' : '安装'}</button>
      </form>
      <form action="/sandbox/switch-album">
        相册权限${album ? '已允许' : '已拒绝'}
        <button>${album ? '拒绝' : '允许'}</button>
      </form>
    `
  },

  calls: {
    'switch-messenger'(world) {
      messenger(world).isInstalled = !messenger(world).isInstalled
    },
    'switch-album'(world) {
      permissions(world).album = !permissions(world).album
    },
    permissions,
    // Sets all three permissions at once: a field left out of the request becomes false and does
    // not keep its earlier value.
    allow(world, { notifications, camera, album }) {
      Object.assign(permissions(world), {
        notifications: Boolean(notifications),
        camera: Boolean(camera),
        album: Boolean(album),
      })
    },
    messenger,
    authorize: (world, { openId }) => authorize(world, openId!),
    'send-card': (world, { card }) => sendCard(world, JSON.parse(card!)),
  },
}
