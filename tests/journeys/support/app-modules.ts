import type { Page } from '@playwright/test'
import type * as exposed from './exposed'

/** The running app's own functions that `exposed.ts` lists; call them with `evaluate`. */
export const appModules = (page: Page) =>
  page.evaluateHandle((file) => import(file) as Promise<typeof exposed>, '/exposed.js')
