import type { Installer } from '@/kit/native-modules'

const versionKey = 'sandbox-installed-version'

/** An update lasts as long as its tab, so that a new tab can try it again. */
export const installedVersion = () => sessionStorage.getItem(versionKey) ?? undefined

/** A sandbox package is its version on the first line, and then padding. */
const versionOf = async (file: Blob) => (await file.slice(0, 32).text()).split('\n')[0]!

export const installer: Installer = {
  async install(file) {
    const version = typeof file === 'string' ? localStorage.getItem(file) : await versionOf(file)
    if (!version) throw { message: '安装包已被删除' }
    const { askToInstall, showHomeScreen } = await import('./other-apps.ts')
    await askToInstall(version)
    sessionStorage.setItem(versionKey, version)
    void showHomeScreen(`已安装 QOV ${version}`)
  },

  async keep(file) {
    const path = `sandbox-files/${Date.now()}.apk`
    localStorage.setItem(path, await versionOf(file))
    return path
  },

  remove: async (path) => localStorage.removeItem(path),
}
