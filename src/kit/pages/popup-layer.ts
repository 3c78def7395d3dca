import { inject, provide } from 'vue'
import type { InjectionKey } from 'vue'

const layerKey: InjectionKey<HTMLElement> = Symbol('popup layer')

let lastZIndex = 0

export function createPopupLayer() {
  const layer = document.createElement('div')
  layer.className = 'page-popups'
  return layer
}

export const providePopupLayer = (layer: HTMLElement) => provide(layerKey, layer)

/**
 * The element to teleport a popup to, so that no transformed or contained ancestor confines it.
 * Outside a page there is none, and the popup stays in place.
 */
export const usePopupLayer = () => inject(layerKey, null)

/** Call when a popup opens: the one opened last lies on top. */
export const nextZIndex = () => ++lastZIndex
