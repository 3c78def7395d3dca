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
