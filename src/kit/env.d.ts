/**
 * Lets TypeScript accept any `icon:` import as a functional Vue component.
 */
declare module 'icon:*' {
  import type { FunctionalComponent } from 'vue'
  const icon: FunctionalComponent
  export default icon
}
