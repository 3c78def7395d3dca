import { reactive } from 'vue'
import { downloadFile } from '@/kit/download'
import { showModal } from '@/kit/feedback'
import type { Installer } from '@/kit/native-modules'
import { debugLog } from '@/utils/debug-log'
import { isTrusted } from './is-trusted'
import { dropKeptPackage, findKeptPackage, keepPackage, markInstalled } from './kept-package'

/** Android's install package, from its download to its installation. */
export function usePackage(installer: Installer) {
  let controller: AbortController | undefined

  const state = reactive({
    /** A complete download, or the path of a kept package. */
    file: findKeptPackage(installer) as Blob | string | undefined,
    /** Only during a download. */
    progress: undefined as { loaded: number; total: number } | undefined,

    /** Never rejects: after a failure there is simply no `file`. */
    async download(address: string) {
      const { signal } = (controller = new AbortController())
      state.progress = { loaded: 0, total: 0 }
      try {
        if (!address || !isTrusted(address)) throw new Error(`"${address}" is not trusted`)
        const file = await downloadFile(address, {
          signal,
          accepts: ({ status, url }) => status === 200 && isTrusted(url), // `url` follows redirects
          onProgress: (loaded, total) => (state.progress = { loaded, total }),
        })
        if (file.size && !signal.aborted) state.file = file
      } catch (failure) {
        debugLog('the package was not downloaded', failure)
      }
      state.progress = undefined
    },

    abort: () => controller?.abort(),

    async keep() {
      if (typeof state.file === 'object') await keepPackage(installer, state.file)
    },

    /** Resolves with whether it has succeeded, after the user has read why it hasn't. */
    async install(): Promise<boolean> {
      try {
        await installer.install(state.file!, { force: false })
        markInstalled()
        return true
      } catch (failure) {
        if (typeof state.file === 'string') dropKeptPackage(installer)
        const content = (failure as { message?: string } | undefined)?.message
        await showModal({
          title: '更新失败，APK文件不存在，请重新下载',
          content,
          showCancel: false,
        })
        return false
      }
    },
  })
  return state
}
