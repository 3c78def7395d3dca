import { UPDATE_SORT } from '@/service/face-to-face'

export type Layout = 'waterfall' | 'grid' | 'timeline'

export interface LibraryView {
  layout: Layout
  /** An `UPDATE_SORT`, or empty for the back end's order. */
  sort: number | ''
}

/** The timeline opens with the newest first. */
export const withLayout = (view: LibraryView, layout: Layout): LibraryView =>
  layout === view.layout
    ? view
    : { layout, sort: layout === 'timeline' ? UPDATE_SORT.DESCENDING : view.sort }

/** Choosing the current order clears it, except in the timeline, which needs one. */
export function withSort(view: LibraryView, sort: number): LibraryView {
  if (sort !== view.sort) return { ...view, sort }
  return view.layout === 'timeline' ? view : { ...view, sort: '' }
}
