/** The addresses of a rich text's pictures. A parsed document loads nothing and runs no script. */
export const picturesIn = (html?: string | null): string[] =>
  [...new DOMParser().parseFromString(html ?? '', 'text/html').querySelectorAll('img')].flatMap(
    (picture) => picture.getAttribute('src') || [],
  )
