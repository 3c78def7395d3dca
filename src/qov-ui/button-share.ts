import { camelize } from 'vue'
import type { ShareRequest } from '@/kit/host'
import { callHook } from '@/kit/pages/hooks'
import { pageOf } from '@/kit/pages/own-page'
import type { PageChild } from '@/kit/pages/own-page'
import type { PageCard } from '@/utils/wx-share/cards'

interface ShareButton extends PageChild {
  $attrs: Record<string, unknown>
  appParameter?: string
}

/** From the attributes, not from the element, whose `dataset` would turn a record into a text. */
const datasetOf = ({ $attrs }: ShareButton) =>
  Object.fromEntries(
    Object.entries($attrs)
      .filter(([name]) => name.startsWith('data-'))
      .map(([name, value]) => [camelize(name.slice('data-'.length)), value]),
  )

/** Asks the button's page for its share card and sends that to a chat. */
export function shareFromButton(button: ShareButton) {
  const view = pageOf(button)?.view
  if (!view) return
  const target = { dataset: datasetOf(button), appParameter: button.appParameter }
  const request: ShareRequest = { from: 'button', target }
  const card = callHook(view, 'onShareAppMessage', request).at(-1) as PageCard | undefined
  view.$shareMiniapp({ miniTitle: card?.title, miniPath: card?.path, miniImage: card?.imageUrl })
}
