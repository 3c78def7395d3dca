/** Whether the user can see it: not below another page, not scrolled away, the app in front. */
export function isInSight(element: Element): boolean {
  const { top, bottom } = element.getBoundingClientRect()
  const isCovered = document.hidden || element.closest('[inert]')
  return !isCovered && bottom > 0 && top < innerHeight
}
