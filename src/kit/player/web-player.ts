import { attachSource } from './source'
import type { Player, PlayerOptions } from './types'
import './web-player.css'

/** In pixels: a tapping finger strays less. */
const dragThreshold = 8

/** It covers what lies below it, so a finger can drag it to another place on the screen. */
function createFloatingWindow(onClick?: () => void) {
  const button = document.createElement('button')
  let isDragged = false

  button.className = 'player-window'
  button.setAttribute('aria-label', '返回直播间')
  button.onclick = () => isDragged || onClick?.() // a mouse also clicks at the end of a drag
  button.onlostpointercapture = () => (button.onpointermove = null)
  button.onpointerdown = (start) => {
    const { left, top, width, height } = button.getBoundingClientRect()
    isDragged = false
    button.setPointerCapture(start.pointerId)
    button.onpointermove = ({ clientX, clientY }) => {
      const x = clientX - start.clientX
      const y = clientY - start.clientY
      isDragged ||= Math.hypot(x, y) > dragThreshold
      if (!isDragged) return
      button.style.left = `clamp(0px, ${left + x}px, 100% - ${width}px)`
      button.style.top = `clamp(0px, ${top + y}px, 100% - ${height}px)`
    }
  }
  return button
}

export function createWebPlayer(container: HTMLElement, options: PlayerOptions): Player {
  const video = document.createElement('video')
  const floatingWindow = createFloatingWindow(options.onClickPip)
  let source: { url: string; release(): void } | undefined
  let shouldPlay = false

  Object.assign(video, { className: 'player-video', playsInline: true, loop: options.isLive })
  video.muted = Boolean(options.muted)
  video.ontimeupdate = () => options.onTimeupdate?.(video.currentTime)
  container.append(video)

  const unmute = () => (video.muted = Boolean(options.muted))

  /** A browser may allow sound only after a tap: the video then starts muted until the next one. */
  function play() {
    if (!shouldPlay) return
    video.play().catch(({ name }: DOMException) => {
      if (name !== 'NotAllowedError' || video.muted) return
      video.muted = true
      document.addEventListener('click', unmute, { once: true, capture: true })
      play()
    })
  }

  /** Some browsers pause an element that changes its place. */
  function moveTo(parent: HTMLElement) {
    if (video.parentElement === parent) return
    parent.append(video)
    if (source) play()
  }

  function stopPip() {
    moveTo(container)
    floatingWindow.remove()
  }

  function stop() {
    shouldPlay = false
    source?.release()
    source = undefined
    stopPip()
  }

  return {
    start(url) {
      shouldPlay = true
      if (source?.url === url) return play()
      source?.release()
      source = { url, release: attachSource(video, url, play) }
    },

    pause() {
      shouldPlay = false
      video.pause()
    },

    resume() {
      shouldPlay = true
      if (source) play()
    },

    startPip() {
      if (!source || !shouldPlay) return
      // Attaching it again would swallow a tap that has begun on it.
      if (!floatingWindow.isConnected) document.body.append(floatingWindow)
      moveTo(floatingWindow)
    },

    stop,
    stopPip,

    destroy() {
      stop()
      document.removeEventListener('click', unmute, { capture: true })
      video.remove()
    },
  }
}
