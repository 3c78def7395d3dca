function report(state: DocumentVisibilityState) {
  Object.defineProperty(document, 'visibilityState', { value: state, configurable: true })
  document.dispatchEvent(new Event('visibilitychange'))
  Reflect.deleteProperty(document, 'visibilityState')
}

/** Plays another app. On a phone, ours goes to the background meanwhile and is then shown again. */
export async function inOtherApp(visit: () => Promise<unknown>) {
  report('hidden')
  await visit().finally(() => report('visible'))
}
