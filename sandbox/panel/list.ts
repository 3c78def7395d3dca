import { html } from '../html.ts'
import type { Html } from '../html.ts'

/** A list of rows, or, while there are none, a hint of what will appear in their place. */
export const showList = (rows: Html[], hint: string) =>
  rows.length
    ? html`<ul>
        ${rows}
      </ul>`
    : html`<p class="hint">${hint}</p>`
