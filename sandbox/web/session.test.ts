/*
 * Checks that the sandbox can read what the app seals, by passing one login through both sides.
 */
import { expect, it } from 'vitest'
import { sealSession } from '@/pages/richText/headlessWebview/session'
import { changeCurrentUser } from '@/service/user'
import { settings } from '../settings.ts'
import { decryptSession } from './session.ts'

it('decrypts the login that the app passes to a web page', () => {
  // `decryptSession` takes its pass phrase from `settings`, which no server has filled here.
  Object.assign(settings, import.meta.env)
  changeCurrentUser({ uid: 6021, token: 'secret', userName: '小满' })
  expect(JSON.parse(decryptSession(sealSession()))).toMatchObject({ uid: 6021, userName: '小满' })
})
