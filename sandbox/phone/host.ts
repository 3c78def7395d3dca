/*
 * Plays the phone around the app in a browser and publishes it as window.phoneHost. State such as
 * permissions and installed apps is fetched from the sandbox by synchronous calls, while dialogs
 * and other apps are modules imported on first use. Visits to payment apps are wrapped in
 * inOtherApp, so that the app sees itself go to the background and return. The address's query
 * picks the variant: os=ios, mini or bare.
 */
import type { PhoneHost } from '@/kit/host'
import type { MessengerUser } from '../features/device/messenger.ts'
import type { Permissions } from '../features/device/phone-section.ts'
import { call } from './call.ts'
import { inOtherApp } from './foreground.ts'
import { installedVersion, installer } from './installer.ts'
import { nativeModules } from './native-modules.ts'
import { switchUserFromQuery } from './other-user.ts'

/** By URL scheme: the sandbox call that tells whether the app is installed. */
const apps: Record<string, string> = { 'weixin://': 'messenger', 'alipay:': 'alipay' }

const payRelay = '/sp-order/app/pay-app'

interface Messenger {
  isInstalled: boolean
  users: MessengerUser[]
}

const isIphone = new URLSearchParams(location.search).get('os') === 'ios'

/**
 * Asked anew at each use, so that a change of permissions in the sandbox takes effect without a
 * reload.
 */
const readPermissions = () => call<Permissions>('permissions')

const readMessenger = () => call<Messenger>('messenger')

const host: PhoneHost = {
  version: installedVersion(),

  // An unknown scheme counts as not installed, without a request.
  isInstalled: ({ iosScheme }) =>
    iosScheme in apps && call<{ isInstalled: boolean }>(apps[iosScheme]!).isInstalled,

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
    // The codes differ by system. With the camera allowed and the album refused, an iPhone gives 2
    // and "No album permission", other phones 12; with the camera refused, other phones give 11.
    const failure = isIphone
      ? { code: 2, message: `chooseImage:fail No ${camera ? 'album' : 'filming'} permission` }
      : { code: camera ? 12 : 11, message: 'chooseImage:fail No Permission' }
    // The failure comes when the app calls the chooser, not when it reads the property.
    return () => Promise.reject(failure)
  },

  /** The browser's downloads stand for the album. */
  async saveToAlbum(file, name) {
    if (!readPermissions().album)
      throw { code: isIphone ? 2 : 12, message: 'saveToAlbum:fail No Permission' }
    const href = URL.createObjectURL(file)
    Object.assign(document.createElement('a'), { href, download: name }).click()
    return name
  },

  async openSettings() {
    const { showSettings } = await import('./settings.ts')
    await showSettings(readPermissions())
  },

  // The picture is attached first, because the sheet and the sandbox both need the card that is
  // really sent. If the sheet rejects, nothing is recorded.
  async share(card) {
    const { askToSend, attachPicture } = await import('./messenger.ts')
    const sent = await attachPicture(card)
    await askToSend(sent)
    call('send-card', { card: JSON.stringify(sent) })
  },

  // The relay path is tested before the token, so that a relay address with a token still runs as
  // a mini program. A path such as "/pay?token=ab12&x=1" opens the payment app with "ab12"; one
  // with neither is merely shown.
  async launchMiniProgram(program) {
    const { runMiniProgram, showPayApp } = await import('./pay-apps.ts')
    const token = /[?&]token=(\w+)/.exec(program.path)?.[1]
    if (program.path.startsWith(payRelay)) return inOtherApp(() => runMiniProgram(program.path))
    if (token) return inOtherApp(() => showPayApp(token))
    const { showMiniProgram } = await import('./messenger.ts')
    await showMiniProgram(program)
  },

  async openApp(address) {
    if (apps[address] === 'messenger') {
      const { showMessenger } = await import('./other-apps.ts')
      return void (await showMessenger())
    }
    const { showPayApp } = await import('./pay-apps.ts')
    await inOtherApp(() => showPayApp(new URL(address).searchParams.get('qrcode')!))
  },

  async requestMerchantTransfer(transfer) {
    const { askToAccept } = await import('./messenger.ts')
    const fields = { reqNo: transfer.package }
    // The payout is called only after the sheet resolves, so a rejection leaves the money unpaid
    // and still brings the app back to the foreground.
    await inOtherApp(async () => {
      await askToAccept(call('transfer-amount', fields))
      call('pay-out', fields)
    })
  },

  async scanCode() {
    const { showScanner } = await import('./other-apps.ts')
    return showScanner()
  },

  async dial(phoneNumber) {
    const { showDialler } = await import('./other-apps.ts')
    await showDialler(phoneNumber)
  },

  async openDocument(file, name) {
    const { showDocument } = await import('./other-apps.ts')
    await showDocument(file, name)
  },

  async openBrowser(url) {
    const { showBrowser } = await import('./other-apps.ts')
    await showBrowser(url)
  },
}

// The app can tell that it runs as a mini program by the presence of this member.
if (new URLSearchParams(location.search).has('mini')) {
  host.miniProgram = {
    async requestPayment({ token }) {
      const { showPayApp } = await import('./pay-apps.ts')
      // A payment that doesn't succeed must reject, as a plain return would count as paid.
      if (!(await showPayApp(token!))) throw { errMsg: 'requestPayment:fail' }
    },
    launchApp: async () => window.close(),
    async returnToCaller(extraData) {
      const { showCallingApp } = await import('./mini-program.ts')
      await showCallingApp(extraData)
    },
    async chooseAvatar() {
      const { chooseAvatar } = await import('./mini-program.ts')
      return chooseAvatar(readMessenger().users)
    },
  }
}

async function quit() {
  const { showHomeScreen } = await import('./other-apps.ts')
  await showHomeScreen('QOV 已退出')
}

// With /?bare the phone has no native module and no installer, and the app can't quit.
if (!new URLSearchParams(location.search).has('bare'))
  Object.assign(host, nativeModules, { installer, quit })

switchUserFromQuery()
// Set last, so that whoever finds the host finds it with its mini program and native modules in
// place.
window.phoneHost = host
