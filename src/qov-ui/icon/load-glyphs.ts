/** Call it ahead of time where many icons come with an answer, so that they are drawn with it. */
export const loadGlyphs = () => import('./glyphs')
