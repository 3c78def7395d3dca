const fading = 260

let announceEnd!: () => void

/** Resolves when the app has something to show in place of the logo, which stands in index.html. */
export const splashClosed = new Promise<void>((resolve) => (announceEnd = resolve))

export const isSplashOpen = () => Boolean(document.querySelector('#splash:not([inert])'))

export function closeSplash() {
  const splash = document.getElementById('splash')
  if (!splash || !isSplashOpen()) return
  splash.inert = true
  splash.animate({ opacity: 0 }, fading).onfinish = () => splash.remove()
  announceEnd()
}
