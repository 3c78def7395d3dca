import { expect, test, vi } from 'vitest'
import { hooks } from '@/framework/hooks'
import { request } from '@/kit/http'
import { changeCurrentUser } from '@/service/user/app'
import { requestHooks } from '@/utils/init-hooks'
import { reportHome } from './visitor'

vi.mock('@/kit/http')
vi.spyOn(console, 'info').mockImplementation(() => {})

Object.assign(hooks, requestHooks)
changeCurrentUser({ token: 'T1', uid: 7 })

test('a visit is reported once in three minutes, and again after a failure', async () => {
  vi.useFakeTimers({ now: 1_000_000, toFake: ['Date'] })
  const answer = { status: 200, text: '{"code":0}', header: () => null }
  vi.mocked(request).mockRejectedValueOnce({ errMsg: 'request:fail' }).mockResolvedValue(answer)
  const sent = async (later: number) => {
    vi.setSystemTime(1_000_000 + later)
    vi.mocked(request).mockClear()
    await Promise.all([reportHome(), reportHome()])
    return vi.mocked(request).mock.calls.length
  }
  expect([await sent(0), await sent(1), await sent(180_000), await sent(180_001)]).toEqual([
    1, 1, 0, 1,
  ])
})
