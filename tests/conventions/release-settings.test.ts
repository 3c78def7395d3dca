/*
 * Checks that a production build can't go out with the sandbox's credentials, while a test build
 * may keep them.
 */
import { loadEnv } from 'vite'
import { expect, test } from 'vitest'
import { checkSettings } from '../../build/release-settings.ts'

/**
 * Without a third argument, loadEnv returns just the variables that start with `VITE_`, so the
 * credential names below need that prefix.
 */
const sandbox = loadEnv('test', process.cwd())

const credentials = [
  ...['SIGN_SECRET_IOS', 'SIGN_SECRET_ANDROID', 'SIGN_COOKIE', 'DECRYPT_KEY', 'DECRYPT_IV'],
  ...['WEB_SESSION_PASS', 'LOG_SECRET', 'WX_APP_ID', 'WX_MINI_ORIGIN_ID', 'QIYUKF_APP_ID'],
  ...['LIVE_IM_SDK_APP_ID', 'CONSOLIDATION_PARTNER_ORIGIN_ID'],
].map((name) => `VITE_${name}`)

/**
 * The later entries win: each credential of the sandbox is replaced by `own`.
 */
const production = {
  ...sandbox,
  ...Object.fromEntries(credentials.map((name) => [name, 'own'])),
  VITE_ENV: 'prod',
}

test.each(credentials)('a production build refuses the sandbox value of %s', (name) => {
  expect(() => checkSettings({ ...production, [name]: sandbox[name] })).toThrow(name)
})

test('a test build and a fully configured production build pass; a misspelt one fails', () => {
  expect(() => checkSettings(sandbox)).not.toThrow()
  expect(() => checkSettings(production)).not.toThrow()
  expect(() => checkSettings({ ...sandbox, VITE_ENV: 'production' })).toThrow('VITE_ENV')
})
