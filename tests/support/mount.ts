import { afterEach } from 'vitest'
import { camelize, defineComponent, h, render, shallowReactive, toHandlerKey } from 'vue'
import type { Component } from 'vue'
import { topPage } from '@/kit/pages/stack'
import { vueApp } from './app'
import type { Instance } from './app'
import { element } from './screen'

interface MountOptions {
  /** Props, attributes and listeners. */
  props?: object
  slots?: Record<string, (scope: never) => unknown>
  /** The events to record; by default those that the component declares. */
  events?: string[]
}

const mounted: (() => void)[] = []

afterEach(() => {
  for (const unmount of mounted.splice(0)) unmount()
})

function declaredEvents(component: Component): string[] {
  const { emits = [] } = component as { emits?: string[] | object }
  return Array.isArray(emits) ? emits : Object.keys(emits)
}

/**
 * Renders a component on the top page, bound as a page binds a control: `value` follows `input`.
 * `await settle()` after it when the component loads something, and after a change of `props`.
 */
export function mount<Control extends Component>(control: Control, options: MountOptions = {}) {
  const props = shallowReactive<Record<string, unknown>>({ ...options.props })
  /** Every event so far, as `[name, ...arguments]`. */
  const emitted: unknown[][] = []

  const listeners = (options.events ?? declaredEvents(control)).map((event) => [
    toHandlerKey(camelize(event)),
    (...values: unknown[]) => {
      emitted.push([event, ...values])
      if (event === 'input') props.value = values[0]
    },
  ])

  // `pageOf` finds a component's page in the `page` prop of an ancestor.
  const Host = defineComponent({
    props: { page: { type: Object, required: true } },
    render: () =>
      h(
        control as Component,
        { ref: 'view', ...Object.fromEntries(listeners), ...props },
        options.slots,
      ),
  })
  const host = h(Host, { page: topPage()! })
  host.appContext = vueApp._context

  const root = element('.page-scroller').appendChild(document.createElement('div'))
  render(host, root)
  const unmount = () => render(null, root)
  mounted.push(unmount)

  const view = host.component!.refs.view as Instance<Control>
  return { root, view, props, emitted, unmount }
}
