type Listener = (isInView: boolean) => void

const listeners = new WeakMap<Element, Listener>()

let observer: IntersectionObserver | undefined

/** Tells when an element comes into view and when it leaves. One observer serves a whole list. */
export function watchView(element: Element, listener: Listener) {
  observer ??= new IntersectionObserver((entries) => {
    for (const { target, isIntersecting } of entries) listeners.get(target)?.(isIntersecting)
  })
  listeners.set(element, listener)
  observer.observe(element)
}

export const leaveView = (element: Element) => observer?.unobserve(element)
