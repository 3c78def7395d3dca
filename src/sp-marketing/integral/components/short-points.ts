const TEN_THOUSAND = 10_000

/** 123456 reads "12.35w". */
export const shortPoints = (points?: number | null) =>
  (points ?? 0) < TEN_THOUSAND ? String(points ?? 0) : `${(points! / TEN_THOUSAND).toFixed(2)}w`
