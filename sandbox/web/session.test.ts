import { expect, it } from 'vitest'
import { sealSession } from '@/pages/richText/headlessWebview/session'
import { changeCurrentUser } from '@/service/user'
import { settings } from '../settings.ts'
import { openSession } from './session.ts'

it('reads who is logged in as the app has sealed it', () => {
  Object.assign(settings, import.meta.env)
  changeCurrentUser({ uid: 6021, token: 'secret', userName: '小满' })
  expect(JSON.parse(openSession(sealSession()))).toMatchObject({ uid: 6021, userName: '小满' })
})
