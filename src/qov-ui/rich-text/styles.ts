const sides = ['top', 'right', 'bottom', 'left']

const allowedProperties = [
  ...['color', 'background-color', 'text-align', 'text-decoration-line'],
  ...['font-weight', 'font-style', 'font-size'],
  ...['line-height', 'letter-spacing', 'text-indent'],
  ...sides.flatMap((side) => [`margin-${side}`, `padding-${side}`]),
]

/** A keyword, a colour or a length. Not a negative one, which could pull text over the app's own. */
const plainValue = /^(?:[a-z]+|#[\da-f]+|[\d.]+[a-z%]*|(?:rgb|hsl)a?\([\d\s.,%/]+\))$/i

/** Reads the parsed style, in which the browser has expanded shorthands and resolved escapes. */
export function keepHarmlessStyles(element: HTMLElement) {
  const { style } = element
  const kept = allowedProperties
    .filter((name) => plainValue.test(style.getPropertyValue(name)))
    .map((name) => `${name}: ${style.getPropertyValue(name)}`)
  if (style.display === 'none') kept.push('display: none')

  if (kept.length) element.setAttribute('style', kept.join('; '))
  else element.removeAttribute('style')
}
