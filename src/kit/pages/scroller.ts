/** The element that scrolls the page which `element` is part of; the window itself never scrolls. */
export const pageScroller = (element: Element) => element.closest<HTMLElement>('.page-scroller')
