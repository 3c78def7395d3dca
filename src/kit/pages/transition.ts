import type { TransitionHooks } from 'vue'
import { afterPaint } from '../timers'
import type { RouteRecord } from './route'

const defaultDuration = 260
const easeOut = 'cubic-bezier(0.2, 0.8, 0.2, 1)'
const easeIn = 'cubic-bezier(0.6, 0, 0.8, 0.4)'

const fade = { opacity: [0, 1] }
const slide = { transform: ['translateX(100%)', 'none'] }

export type StepKind = 'push' | 'back' | 'replace'

/** The latest change of the stack. Only a push and a back are animated. */
export const lastStep = { kind: 'replace' as StepKind }

export function pageTransition({ window }: RouteRecord): TransitionHooks {
  const { animationType, animationDuration: duration = defaultDuration } = window
  const frames = () =>
    animationType === 'fade-in' || matchMedia('(prefers-reduced-motion: reduce)').matches
      ? fade
      : slide

  const hooks: TransitionHooks<HTMLElement> = {
    mode: 'default',
    persisted: false,
    beforeEnter() {
      ;(document.activeElement as HTMLElement | null)?.blur() // it is on the page that gets covered
    },
    enter(el) {
      if (lastStep.kind === 'push') el.animate(frames(), { duration, easing: easeOut })
    },
    leave(el, remove) {
      if (lastStep.kind !== 'back') return remove()
      // The page is unmounted, so taps must go to the one below. But `inert` restyles every element
      // of the page, and the slide would have to wait for that.
      void afterPaint().then(() => (el.inert = true))
      el.animate(frames(), { duration, easing: easeIn, direction: 'reverse' }).onfinish = remove
    },
    clone: () => hooks as TransitionHooks,
  }
  return hooks as TransitionHooks
}
