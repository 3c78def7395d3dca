const zone = 8 * 3_600_000

/** Formats a time as the back end does: "2030-05-01 20:00:00", in the shop's time zone. */
export const shopTime = (time: number) =>
  new Date(time + zone).toISOString().slice(0, 19).replace('T', ' ')

/** The shop's calendar day: "2030-05-01". */
export const shopDay = (time: number) => shopTime(time).slice(0, 10)

/** The first millisecond of the shop's day. */
export const startOfShopDay = (time: number) => Date.parse(shopDay(time)) - zone
