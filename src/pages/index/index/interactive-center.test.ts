import { createApp } from 'vue'
import type { App } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { relaunch } from '@/kit/pages/stack'
import { interactiveCenterList, menuClick } from '@/service/home'
import type { InteractiveMenu } from '@/service/home'
import { requestHooks } from '@/utils/init-hooks'
import { jump } from '@/utils/jump'
import { logger } from '@/utils/logger'
import InteractiveCenter from './interactive-center.vue'

vi.mock('@/kit/pages/stack')
vi.mock('@/service/home')
vi.mock('@/utils/jump')

const logEvent = vi.spyOn(logger, 'logEvent').mockImplementation(() => {})

const group = (menu: Partial<InteractiveMenu>) => [
  { subjectId: 1, subjectName: '逛一逛', menuList: [{ menuIcon: '', menuName: '签到', ...menu }] },
]

let app: App

async function open(answer: Promise<ReturnType<typeof group> | null>) {
  vi.mocked(interactiveCenterList).mockReturnValue(answer)
  app = createApp(InteractiveCenter)
  installGlobalComponents(app)
  installFramework(app, { hooks: requestHooks })
  Object.assign(app.config, { errorHandler: () => {} })
  app.config.globalProperties.$logger = logger
  app.mount('#app')
  await new Promise((resolve) => setTimeout(resolve))
}

const text = () => document.querySelector('.interactive-center')!.textContent
const button = () => document.querySelector<HTMLElement>('.interactive-center button')

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(menuClick).mockResolvedValue(null)
  document.body.innerHTML = '<div id="app"></div>'
})
afterEach(() => app.unmount())

test('a menu that has not come can be asked for again, and is there at once the next time', async () => {
  await open(Promise.reject({}))
  vi.mocked(interactiveCenterList).mockResolvedValue(group({ msgPromptContent: '有新活动' }))
  button()!.click()
  await vi.waitFor(() => expect(text()).toContain('签到有新活动'))

  app.unmount()
  await open(new Promise(() => {}))
  expect(text()).toContain('签到')

  app.unmount()
  await open(Promise.resolve(null))
  expect(text()).toBe('互动中心')
})

const link = '{"key":"signIn"}'

test.each([
  [{ jump: link, msgPromptId: 5 }, [link], 0, [5]],
  [{ jump: link, msgPromptContent: '有新活动' }, [link], 0, []],
  [{ jump: '', msgPromptId: 5 }, [], 1, [5]],
  [{ jump: '{key', msgPromptId: 5 }, [], 0, []],
])('a tap on %o', async (menu, followed, relaunched, told) => {
  await open(Promise.resolve(group(menu)))
  button()!.click()
  expect(logEvent.mock.lastCall![0]).toMatchObject({
    event: 'interact-page-menu-click',
    subjectName: '逛一逛',
    ...menu,
  })
  expect(vi.mocked(jump).mock.calls.map(([target]) => target)).toEqual(followed)
  expect(relaunch).toHaveBeenCalledTimes(relaunched)
  expect(vi.mocked(menuClick).mock.calls.flat()).toEqual(told)
})
