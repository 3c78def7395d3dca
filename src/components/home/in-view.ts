type Listener = (isInView: boolean) => void

const listeners = new WeakMap<Element, Listener>()

let observer: IntersectionObserver | undefined

/** Reports when an element enters or leaves the viewport. All elements share one observer. */
export function observeVisibility(element: Element, listener: Listener) {
  observer ??= new IntersectionObserver((entries) => {
    for (const { target, isIntersecting } of entries) listeners.get(target)?.(isIntersecting)
  })
  listeners.set(element, listener)
  observer.observe(element)
}

export const unobserveVisibility = (element: Element) => observer?.unobserve(element)
