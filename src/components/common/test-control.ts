/*
 * Mounts a control in a small app of its own and plays the parent's part. Each listed event is
 * noted in `told` with its values, and an `input` is written back to the reactive `props`, which
 * renders the control again. A test changes the same `props` to act as the page, and uses `texts`
 * and `tap` to reach the buttons.
 */
import { createApp, h, nextTick, shallowReactive } from 'vue'
import type { Component, ComponentPublicInstance } from 'vue'

const listenerName = (event: string) => `on${event[0]!.toUpperCase()}${event.slice(1)}`

/** Shows a control as a page binds it: `value` follows `input`. Notes every event. */
export function showControl(
  control: Component & { emits?: unknown },
  options: {
    props?: object
    events?: string[]
    slots?: Record<string, () => string>
    helpers?: object
  } = {},
) {
  // The default works only for a control that declares `emits` as an array; otherwise `events`
  // must be passed, since the list is mapped below.
  const { events = control.emits as string[], slots, helpers } = options
  // A copy, so the caller's object isn't changed by `input`.
  const props = shallowReactive<Record<string, unknown>>({ ...options.props })
  const told: unknown[][] = []

  function listen(event: string) {
    return (...values: unknown[]) => {
      told.push([event, ...values])
      if (event === 'input') props.value = values[0]
    }
  }
  const listeners = Object.fromEntries(events.map((event) => [listenerName(event), listen(event)]))

  const app = createApp({
    // `props` come last, so a handler such as `onInput` given there replaces the listener that
    // notes the event.
    render: () => h(control, { ref: 'control', ...listeners, ...props }, slots),
  })
  Object.assign(app.config.globalProperties, helpers)
  app.component('HeadTips', () => null)
  const root = document.body.appendChild(document.createElement('div'))
  const view = app.mount(root)
  const buttons = () => [...root.querySelectorAll<HTMLElement>('button')]
  const textOf = (button: HTMLElement) =>
    button.getAttribute('aria-label') ?? button.textContent.trim()

  return {
    root,
    props,
    told,
    control: view.$refs.control as ComponentPublicInstance,
    texts: () => buttons().map(textOf),
    async tap(text: string) {
      // The first match is tapped, by `aria-label` before text; a missing button throws.
      buttons()
        .find((button) => textOf(button) === text)!
        .click()
      await nextTick()
    },
  }
}
