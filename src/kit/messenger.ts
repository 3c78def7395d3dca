import { showToast } from './feedback'
import { host } from './host'
import type { MiniProgram, ShareCard } from './host'

type Scene = ShareCard['scene']

const messenger = { androidPackage: 'com.tencent.mm', iosScheme: 'weixin://' }
const chat = 'WXSceneSession'

/** Nobody learns what becomes of a thing over there: the user may well turn back. */
async function handOver<Thing>(take: ((thing: Thing) => Promise<void>) | undefined, thing: Thing) {
  if (!take || !host.isInstalled?.(messenger)) {
    return void showToast({ title: '未检测到weixin应用' })
  }
  try {
    await take.call(host, thing)
  } catch (failure) {
    console.info('the messenger app has refused', failure)
  }
}

export const shareWebPage = (
  page: Pick<ShareCard, 'href' | 'title' | 'summary' | 'imageUrl'>,
  scene: Scene = chat,
) => handOver(host.share, { ...page, scene, type: 0 })

export const sharePicture = (imageUrl: string, scene: Scene = chat) =>
  handOver(host.share, { imageUrl, scene, type: 2 })

export const shareMiniProgram = (card: Pick<ShareCard, 'title' | 'imageUrl' | 'miniProgram'>) =>
  handOver(host.share, { ...card, scene: chat, type: 5 })

export const launchMiniProgram = (program: MiniProgram) => handOver(host.launchMiniProgram, program)
