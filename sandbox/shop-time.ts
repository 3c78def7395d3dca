const zone = 8 * 3_600_000

/** Like "2030-05-01 20:00:00": a text of the back end means the shop's clock. */
export const shopTime = (time: number) =>
  new Date(time + zone).toISOString().slice(0, 19).replace('T', ' ')
