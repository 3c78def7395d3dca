import type { App } from 'vue'
import { loadTargets } from '@/utils/jump'
import { firstLaunchCheck } from '@/utils/launch-check'
import { installNativeModules } from '@/utils/native'

/** The part of start-up that the first screen doesn't wait for. */
export async function afterStart(app: App) {
  installNativeModules(app)
  await Promise.all([firstLaunchCheck(), loadTargets()])
}
