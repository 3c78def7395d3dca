/*
 * Hands cards, pictures and app launches to the messenger app through optional functions of
 * `host`. Every export goes through `callMessenger`, which looks for the function and the
 * installed app, then awaits the call. Callers cannot tell from the result whether anything was
 * sent.
 */
import { showToast } from './feedback'
import { host } from './host'
import type { MerchantTransfer, MiniProgram, ShareCard } from './host'

type Scene = ShareCard['scene']

const messenger = { androidPackage: 'com.tencent.mm', iosScheme: 'weixin://' }
const chat = 'WXSceneSession'

/** The outcome is only logged: cancelling in the messenger app is no error. */
async function callMessenger<Payload>(
  send: ((payload: Payload) => Promise<void>) | undefined,
  payload: Payload,
) {
  // A host without `isInstalled` counts as one without the app.
  if (!send || !host.isInstalled?.(messenger)) {
    return void showToast({ title: '未检测到weixin应用' })
  }
  try {
    // `send` arrives detached from its object, so `call` gives it `host` as `this` again.
    await send.call(host, payload)
  } catch (failure) {
    console.info('the messenger app has refused', failure)
  }
}

export const shareWebPage = (
  page: Pick<ShareCard, 'href' | 'title' | 'summary' | 'imageUrl'>,
  scene: Scene = chat,
) => callMessenger(host.share, { ...page, scene, type: 0 })

export const sharePicture = (imageUrl: string, scene: Scene = chat) =>
  callMessenger(host.share, { imageUrl, scene, type: 2 })

export const shareMiniProgram = (card: Pick<ShareCard, 'title' | 'imageUrl' | 'miniProgram'>) =>
  callMessenger(host.share, { ...card, scene: chat, type: 5 })

export const openMessenger = () => callMessenger(host.openApp, messenger.iosScheme)

export const launchMiniProgram = (program: MiniProgram) =>
  callMessenger(host.launchMiniProgram, program)

/** Never rejects: the payout has been applied for, whatever happens in the messenger app. */
export async function requestMerchantTransfer(transfer: MerchantTransfer) {
  // Without this check, a host that lacks the function would report the app as missing.
  if (host.requestMerchantTransfer) await callMessenger(host.requestMerchantTransfer, transfer)
}
