import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { parseEnv } from 'node:util'
import type { Plugin, ResolvedConfig } from 'vite'

type Settings = Record<string, string | undefined>

/** Matches by name, so that a secret, key or application id added later is checked too. */
const credentialName = /SECRET|_(KEY|IV|PASS|COOKIE|ID)$/

const sandboxSettings: Settings = parseEnv(
  readFileSync(join(import.meta.dirname, '../.env'), 'utf8'),
)

/** Throws when a production build would ship a credential of the sandbox. */
export function checkSettings(settings: Settings) {
  if (settings.VITE_ENV === 'test') return
  if (settings.VITE_ENV !== 'prod') throw new Error('VITE_ENV must be "test" or "prod".')
  const unchanged = Object.keys(sandboxSettings).filter(
    (name) => credentialName.test(name) && settings[name] === sandboxSettings[name],
  )
  if (!unchanged.length) return
  throw new Error(
    [
      'These settings still have their sandbox values:',
      ...unchanged.map((name) => `  ${name}`),
      'Set them in .env.production.local or in the environment.',
    ].join('\n'),
  )
}

/** Keeps sandbox credentials and test builds from reaching users. */
export function releaseSettings(): Plugin {
  let config: ResolvedConfig
  return {
    name: 'release-settings',
    apply: 'build',
    configResolved(resolved) {
      config = resolved
      checkSettings(config.env)
    },
    closeBundle(error) {
      if (error || config.env.VITE_ENV !== 'test') return
      config.logger.info(
        '\nThis is a test build, not for users: it hands the login to any 10.x host. Build with VITE_ENV=prod for users.',
      )
    },
  }
}
