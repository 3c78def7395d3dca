const fadeDuration = 260

let resolveClosed!: () => void

/** Resolves when the splash screen of index.html starts to fade out. */
export const splashClosed = new Promise<void>((resolve) => (resolveClosed = resolve))

export const isSplashOpen = () => Boolean(document.querySelector('#splash:not([inert])'))

export function closeSplash() {
  const splash = document.getElementById('splash')
  if (!splash || !isSplashOpen()) return
  splash.inert = true
  splash.animate({ opacity: 0 }, fadeDuration).onfinish = () => splash.remove()
  resolveClosed()
}

/** For a start that has failed. It reloads the whole app, because browsers cache a failed import. */
export function showSplashRetry() {
  const button = document.createElement('button')
  button.textContent = '网络链接失败，点击重新加载'
  button.onclick = () => location.reload()
  document.getElementById('splash')?.append(button)
}
