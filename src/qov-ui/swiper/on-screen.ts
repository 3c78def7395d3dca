/** False below another page, outside the viewport, and while the app is in the background. */
export function isOnScreen(element: Element): boolean {
  const { top, bottom } = element.getBoundingClientRect()
  const isCovered = document.hidden || element.closest('[inert]')
  return !isCovered && bottom > 0 && top < innerHeight
}
