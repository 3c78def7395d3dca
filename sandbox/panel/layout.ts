/*
 * Lays out a page of the panel from groups of cards, with a bar of links that jump to the groups.
 */
import { html } from '../html.ts'
import type { Html } from '../html.ts'
import { htmlPage } from '../html-page.ts'

/**
 * The name goes into the element id "feature-NAME", which the bar's links point to, so it must be
 * unique on the page.
 */
interface Group {
  name: string
  title: string
  cards: Html[]
}

const showGroup = ({ name, title, cards }: Group) => html`
  <article id="feature-${name}">
    <h2>${title}</h2>
    <div class="cards">${cards}</div>
  </article>
`

/** A page of the panel: one group of cards for each feature, below a bar of links to them. */
export function showLayout(heading: string, groups: Group[], aside?: Html) {
  // Used for both the bar and the main part, so that no link leads to a group without cards.
  const filled = groups.filter(({ cards }) => cards.length)
  return htmlPage(
    `QOV${heading}`,
    'panel/panel.css',
    html`
      ${aside}
      <div class="board">
        <header>
          <h1>${heading}</h1>
          <a href="/sandbox">沙盒</a>
          <a href="/sandbox/pages">所有页面</a>
          <a href="/" target="_blank">打开应用</a>
        </header>
        <nav>${filled.map(({ name, title }) => html`<a href="#feature-${name}">${title}</a>`)}</nav>
        <main>${filled.map(showGroup)}</main>
      </div>
    `,
  )
}
