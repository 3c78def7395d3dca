import { device } from '@/kit/device'
import type { Installer } from '@/kit/native-modules'
import { storage } from '@/kit/storage'

/** A package that was downloaded but not installed. */
interface KeptPackage {
  /** Of the app that kept it, not of the package. */
  version?: string
  savedFilePath?: string
  installed?: boolean
}

const key = '__localFilePath__'

function read(): KeptPackage {
  try {
    return JSON.parse(storage.get(key)) ?? {}
  } catch {
    return {}
  }
}

const write = (record: KeptPackage) => storage.set(key, JSON.stringify(record))

/** The path of the kept package. One from before the app's last update is deleted instead. */
export function findKeptPackage(installer: Installer): string | undefined {
  const { version, savedFilePath, installed } = read()
  if (!installed && version === device.version) return savedFilePath
  dropKeptPackage(installer)
}

export function dropKeptPackage(installer: Installer) {
  const { savedFilePath } = read()
  storage.remove(key)
  if (savedFilePath) installer.remove(savedFilePath).catch(() => {}) // it may be gone already
}

export async function keepPackage(installer: Installer, file: Blob) {
  const savedFilePath = await installer.keep(file).catch(() => undefined)
  if (savedFilePath) write({ version: device.version, savedFilePath })
}

export const markInstalled = () => write({ ...read(), installed: true })
