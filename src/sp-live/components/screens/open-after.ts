import type { PageChild } from '@/kit/pages/own-page'
import { isInFront } from '@/utils/in-front'

/**
 * For a button whose tap also opens a page. The page opens when the request has ended, so that it
 * loads the follow or the reservation that was just made.
 */
export async function openAfter(component: PageChild, request: unknown, open: () => unknown) {
  try {
    await request
  } finally {
    if (isInFront(component)) await open()
  }
}
