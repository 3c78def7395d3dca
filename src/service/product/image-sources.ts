const imageTag = /<img[\s/](?:"[^"]*"|'[^']*'|[^"'>])*/gi
const attribute = /([^\s"'/=>]+)(?:\s*=\s*("[^"]*"|'[^']*'|[^\s"'>]+))?/g

/** Rewrites the `src` of every image in an HTML string and leaves the rest untouched. */
export const rewriteImageSources = (html: string, rewrite: (url: string) => string) =>
  html.replace(imageTag, (tag) =>
    tag.replace(attribute, (text: string, name: string, value?: string) => {
      if (name.toLowerCase() !== 'src' || !value) return text
      const quote = /^["']/.exec(value)?.[0] ?? ''
      const url = value.slice(quote.length, value.length - quote.length)
      return text.slice(0, -value.length) + quote + rewrite(url) + quote
    }),
  )
