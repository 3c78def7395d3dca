import { accounts } from '../features/account/accounts.ts'
import { html } from '../html.ts'
import type { World } from '../world.ts'
import type { Section } from './feature.ts'
import { features } from './features.ts'
import { showLayout } from './layout.ts'

/** The account that owns something of every kind. */
const firstUid = 6022

/** The card starts empty: the panel's script fills it from the stream of changes. */
const showCard = ([id, { title }]: [string, Section]) => html`
  <section id="${id}">
    <h3>${title}</h3>
    <div></div>
  </section>
`

/** The app, which a narrow window neither shows nor loads. */
const showPhone = (world: World) => html`
  <aside>
    <p>
      ${[
        ...accounts(world).filter(({ isDeleted }) => !isDeleted),
        { uid: '', userName: '未登录' },
      ].map(({ uid, userName }) => html`<a href="/?as=${uid}" target="phone">${userName}</a>`)}
    </p>
    <iframe name="phone" title="应用" src="/?as=${firstUid}" loading="lazy"></iframe>
  </aside>
`

export const showOverview = (world: World) =>
  showLayout(
    '沙盒',
    features.map(({ name, title, sections = {} }) => ({
      name,
      title,
      cards: Object.entries(sections).map(showCard),
    })),
    html`${showPhone(world)}
      <script type="module" src="/sandbox/panel/panel.ts"></script>`,
  )
