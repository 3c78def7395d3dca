/**
 * Turns two counts into a whole percentage; `|| 0` catches the NaN of 0/0, and the cap the
 * Infinity of 1/0.
 */
export const percentageOf = (finished: number, total: number) =>
  Math.min(100, Math.round((finished / total) * 100) || 0)
