import { html } from '../html.ts'
import type { Section } from './feature.ts'
import { features } from './features.ts'
import { showLayout } from './layout.ts'

/** The card starts empty: the panel's script fills it from the stream of changes. */
const showCard = ([id, { title }]: [string, Section]) => html`
  <section id="${id}">
    <h3>${title}</h3>
    <div></div>
  </section>
`

export const showOverview = () =>
  showLayout(
    '沙盒',
    features.map(({ name, title, sections = {} }) => ({
      name,
      title,
      cards: Object.entries(sections).map(showCard),
    })),
    html`<script type="module" src="/sandbox/panel/panel.ts"></script>`,
  )
