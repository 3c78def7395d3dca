import { join } from 'node:path'
import { runnerImport } from 'vite'
import type * as servicesModule from './services.ts'
import type { WithWorld } from './world.ts'

/**
 * Loads the sandbox's code afresh, through Vite. A plain import from the Vite configuration
 * would support neither `import.meta.glob`, which finds the features, nor the `@` alias.
 */
export async function loadServices(env: ImportMetaEnv, withWorld: WithWorld) {
  const { module } = await runnerImport<typeof servicesModule>(
    join(import.meta.dirname, 'services.ts'),
    { resolve: { alias: { '@': join(import.meta.dirname, '../src') } } },
  )
  return module.createServices(env, withWorld)
}
