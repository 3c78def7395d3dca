import type { EmitsToProps } from 'vue'

type NativeEvent =
  'blur' | 'click' | 'focus' | 'focusin' | 'focusout' | 'keydown' | 'scroll' | 'submit'

declare module 'vue' {
  /** What a template may listen to on any component, because it reaches the component's element. */
  interface ComponentCustomProps extends EmitsToProps<NativeEvent[]> {}
}
