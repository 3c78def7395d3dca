import { pageScroller } from '@/kit/pages/scroller'

/** Calls back once, when the element comes within one screen of the viewport. */
export function whenNear(element: Element, callback: () => void): IntersectionObserver {
  const observer = new IntersectionObserver(
    (entries) => {
      if (!entries.at(-1)!.isIntersecting) return
      observer.disconnect()
      callback()
    },
    { root: pageScroller(element), rootMargin: '100% 0%' },
  )
  observer.observe(element)
  return observer
}
