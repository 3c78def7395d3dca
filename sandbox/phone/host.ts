import type { PhoneHost } from '@/kit/host'
import type { MessengerUser } from '../features/device/messenger.ts'
import type { Permissions } from '../features/device/phone-section.ts'
import { call } from './call.ts'
import { switchUserFromQuery } from './other-user.ts'

const messengerScheme = 'weixin://'

interface Messenger {
  isInstalled: boolean
  users: MessengerUser[]
}

const readPermissions = () => call<Permissions>('permissions')

const readMessenger = () => call<Messenger>('messenger')

const host: PhoneHost = {
  isInstalled: ({ iosScheme }) => iosScheme === messengerScheme && readMessenger().isInstalled,

  signInServices: async () => [
    {
      id: 'weixin',
      async authorize() {
        const { askPermission } = await import('./messenger.ts')
        const openId = await askPermission(readMessenger().users)
        return call('authorize', { openId })
      },
    },
  ],

  /** Undefined while camera and album are allowed, so that the browser's file chooser opens. */
  get chooseMedia() {
    const { camera, album } = readPermissions()
    if (camera && album) return
    const failure = { code: camera ? 12 : 11, message: 'chooseImage:fail No Permission' }
    return () => Promise.reject(failure)
  },

  allowsNotifications: async () => readPermissions().notifications,

  async openSettings() {
    const { showSettings } = await import('./settings.ts')
    await showSettings(readPermissions())
  },

  async share(card) {
    const { askToSend, attachPicture } = await import('./messenger.ts')
    const sent = await attachPicture(card)
    await askToSend(sent)
    call('send-card', { card: JSON.stringify(sent) })
  },

  async launchMiniProgram(program) {
    const { showMiniProgram } = await import('./messenger.ts')
    await showMiniProgram(program)
  },

  async dial(phoneNumber) {
    const { showDialler } = await import('./other-apps.ts')
    await showDialler(phoneNumber)
  },

  async openBrowser(url) {
    const { showBrowser } = await import('./other-apps.ts')
    await showBrowser(url)
  },
}

switchUserFromQuery()
window.phoneHost = host
