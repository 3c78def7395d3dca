/*
 * Looks for an executable Chromium or Chrome and, when there is none, installs one through apt-get
 * and searches again. It all runs synchronously, so a configuration file can use the path at once.
 */
import { execFileSync } from 'node:child_process'
import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
const macChrome = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome'

function findChromium(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter)
  const candidates = folders.flatMap((folder) => names.map((name) => join(folder, name)))
  // The order is the priority: the variable CHROMIUM wins over the folders of PATH, and the macOS
  // application comes last.
  return [process.env.CHROMIUM ?? '', ...candidates, macChrome].find((file) => {
    try {
      accessSync(file, constants.X_OK)
      return Boolean(file)
    } catch {
      return false
    }
  })
}

const isRoot = process.getuid?.() === 0

/** The path of Chromium, which is installed first if it is missing. */
export function chromium(): string {
  const installed = findChromium()
  if (installed) return installed
  const install =
    'apt-get update && apt-get install -y chromium fonts-noto-cjk fonts-noto-cjk-extra'
  console.log('Chromium is missing, installing it …')
  try {
    // With `-n`, sudo fails instead of asking for a password, so an unattended run ends in the
    // error below.
    execFileSync('sh', ['-c', isRoot ? install : `sudo -n sh -c '${install}'`], {
      stdio: ['ignore', 'ignore', 'inherit'],
    })
  } catch {
    throw new Error('Please install Chromium, or name its file in the variable CHROMIUM.')
  }
  return findChromium()!
}
