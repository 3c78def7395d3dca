/** False below another page, outside the viewport, and while the app is in the background. */
export function isOnScreen(element: Element): boolean {
  if (document.hidden || element.closest('[inert], .is-covered')) return false
  const { top, bottom } = element.getBoundingClientRect()
  return bottom > 0 && top < innerHeight
}
