/** Calls once when the element is less than a screen away from what the user sees. */
export function whenNear(element: Element, then: () => void): IntersectionObserver {
  const observer = new IntersectionObserver(
    (entries) => {
      if (!entries.at(-1)!.isIntersecting) return
      observer.disconnect()
      then()
    },
    { root: element.closest('.page-scroller'), rootMargin: '100% 0%' },
  )
  observer.observe(element)
  return observer
}
