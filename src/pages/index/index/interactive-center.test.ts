/*
 * Checks the interaction tab on its own, from loading its menu to following a tap on an entry. The
 * menu comes from the `list` answer, and a tap can have three results: a logged event, a jump or a
 * page change, and a report that the prompt was clicked.
 */
import {
  addresses,
  answer,
  element,
  expectError,
  holdAnswer,
  loggedEvents,
  logIn,
  networkError,
  openPage,
  sentData,
  settle,
  tap,
  text,
} from '@tests/support'
import { beforeEach, expect, test, vi } from 'vitest'
import type { InteractiveMenu } from '@/service/home'
import { jump } from '@/utils/jump'
import InteractiveCenter from './interactive-center.vue'

// With `jump` mocked, a followed link is only recorded, so a changed address can only come from
// the tab itself.
vi.mock('@/utils/jump')

const list = '/interactive_center/home'

const group = (menu: Partial<InteractiveMenu>) => [
  { subjectId: 1, subjectName: '逛一逛', menuList: [{ menuIcon: '', menuName: '签到', ...menu }] },
]

beforeEach(() => {
  // Without this, the `jump` calls of earlier rows would add up in the later ones.
  vi.clearAllMocks()
  logIn()
})

test('a failed load can be retried, and a menu is shown neither on the next visit nor to the next user', async () => {
  answer(list, networkError)
  await openPage(InteractiveCenter)
  answer(list, group({ msgPromptContent: '有新活动' }))
  await tap(element('.interactive-center button'))
  expect(text()).toContain('签到有新活动')

  // While this answer is held, any menu on the screen could only be left over from the visit
  // before.
  holdAnswer(list)
  await openPage(InteractiveCenter)
  expect(text()).not.toContain('签到')

  await openPage(InteractiveCenter)
  // The promise never settles, so the second user's load stays open and an old menu has nothing to
  // replace it.
  answer(list, new Promise(() => {}))
  logIn({ token: 'T2', uid: 8 })
  await settle()
  expect(text()).not.toContain('签到')
})

test('an empty answer shows only the header', async () => {
  await openPage(InteractiveCenter)
  expect(text()).toBe('互动中心')
})

const link = '{"key":"signIn"}'

// An empty link leads to the home page and still reports prompt 5. An unreadable link neither
// jumps nor reports, though the click event is logged in all four rows. Without a `msgPromptId`
// there is no report.
test.each([
  [{ jump: link, msgPromptId: 5 }, [link], false, ['5']],
  [{ jump: link, msgPromptContent: '有新活动' }, [link], false, []],
  [{ jump: '', msgPromptId: 5 }, [], true, ['5']],
  [{ jump: '{key', msgPromptId: 5 }, [], false, []],
])('a tap on %o', async (menu, followed, goesHome, reported) => {
  if (menu.jump === '{key') expectError('SyntaxError')
  answer(list, group(menu))
  await openPage(InteractiveCenter)
  await tap(/签到/)
  expect(loggedEvents().at(-1)).toMatchObject({
    event: 'interact-page-menu-click',
    subjectName: '逛一逛',
    ...menu,
  })
  expect(vi.mocked(jump).mock.calls.map(([target]) => target)).toEqual(followed)
  expect(addresses()[0]!.startsWith('/pages/index/index')).toBe(goesHome)
  expect(sentData('/menu_click').map(({ msgPromptId }) => msgPromptId)).toEqual(reported)
})
