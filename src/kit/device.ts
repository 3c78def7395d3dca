/*
 * Works out the system, the status bar's height and the version once, on first import, when
 * `document.body` must already exist. An `os` parameter in the address overrides the detection.
 */
import { host } from './host'
import { version } from '../../package.json'

export type OsName = 'ios' | 'android'

const forcedOs = new URLSearchParams(location.search).get('os')

function findOs(): OsName {
  if (forcedOs === 'ios' || forcedOs === 'android') return forcedOs
  // An iPad may call itself a Macintosh; its touch points give it away.
  const isTouchMac = /Macintosh/.test(navigator.userAgent) && navigator.maxTouchPoints > 1
  return isTouchMac || /iPhone|iPad|iPod/.test(navigator.userAgent) ? 'ios' : 'android'
}

function measureSafeTop(): number {
  // Scripts can't read `env()` directly, so an element of that height is measured.
  const probe = document.createElement('div')
  probe.style.cssText = 'position:fixed;height:env(safe-area-inset-top,0px)'
  document.body.append(probe)
  const height = probe.offsetHeight
  probe.remove()
  return height
}

export const device = {
  os: findOs(),
  statusBarHeight: measureSafeTop(),
  version: host.version ?? version,
}
