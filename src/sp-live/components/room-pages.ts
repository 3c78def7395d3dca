import { $reLaunch } from '@/framework/utils/common'
import { usePage } from '@/kit/pages/own-page'
import type { Page } from '@/kit/pages/page'
import { back, pages } from '@/kit/pages/stack'

const folder = 'sp-live/live-room/'
const overlayRoutes = ['app-live-control', 'replay-cover'].map((name) => folder + name)
const playerRoutes = ['app', 'index', 'replay-video', 'replay'].map((name) => folder + name)

export const isOverlayPage = (page?: Page) => overlayRoutes.includes(page?.route ?? '')

const isPlayerPage = (page?: Page) => playerRoutes.includes(page?.route ?? '')

/**
 * The page that stands for the component's room: the one with the player. That is the page itself,
 * or the one below an overlay page.
 */
export function useRoomPage(): Page {
  const page = usePage()!
  const below = pages[pages.indexOf(page) - 1]
  return isOverlayPage(page) && isPlayerPage(below) ? below! : page
}

export const pagesAbove = (page: Page) =>
  pages.includes(page) ? pages.slice(pages.indexOf(page) + 1) : []

/** The other room, or a replay, has the screen and the sound then. */
export const isBelowAnotherRoom = (room: Page) => pagesAbove(room).some(isPlayerPage)

/** Closes the room's own pages and all above them. */
export function closeRoom(room: Page) {
  if (pages[0] === room) void $reLaunch()
  else if (pages.includes(room)) back(pagesAbove(room).length + 1)
}

/** The pages above the room, without its own overlay. */
export function coveringPages(room: Page) {
  const above = pagesAbove(room)
  return isOverlayPage(above[0]) ? above.slice(1) : above
}

/** Closes the pages that cover the room. */
export function returnToRoom(room: Page) {
  const covering = coveringPages(room).length
  if (covering) back(covering)
}
