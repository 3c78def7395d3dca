import { inject, provide, ref } from 'vue'
import type { InjectionKey, Ref } from 'vue'

const key: InjectionKey<Ref<boolean>> = Symbol('isNearScreen')

/** For a block of rows; returns its listener for `contentvisibilityautostatechange`. */
export function provideNearScreen() {
  const isNearScreen = ref(true)
  provide(key, isNearScreen)
  return (event: Event) => {
    isNearScreen.value = !(event as ContentVisibilityAutoStateChangeEvent).skipped
  }
}

/** False while the browser skips the row's block, so that a long list's timers can rest. */
export const useIsNearScreen = () => inject(key, ref(true))
