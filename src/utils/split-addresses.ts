/** The back end joins the addresses of several files with commas. */
export const splitAddresses = (text?: string | null): string[] =>
  (text ?? '').split(',').filter(Boolean)
