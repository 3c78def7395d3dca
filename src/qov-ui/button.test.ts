/*
 * Checks when the button passes a tap on to its handler: not while disabled or loading, not within
 * the throttle time and not while an earlier handler is still at work. `show` mounts the button
 * and `tapAfter` lets time pass before it taps, so the waits in a test add up. The last test
 * covers sharing, where the page and not a handler supplies the card.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { h } from 'vue'
import { deferred, element, expectError, logRecords, mount, openPage } from '@tests/support'
import { settle, tap } from '@tests/support'
import { host } from '@/kit/host'
import QovButton from './button.vue'

const onParentClick = vi.fn()

function show(props: object) {
  mount(QovButton, { props }).root.addEventListener('click', onParentClick)
}

async function tapAfter(milliseconds: number) {
  await settle(milliseconds)
  await tap(element('.qov-button'))
}

const isBusy = () => element('.qov-button').hasAttribute('aria-busy')

// Runs after every test: a tap on a button mounted by `show` must not reach the elements around
// it, even when the button ignores it.
afterEach(() => expect(onParentClick).not.toHaveBeenCalled())

// The taps fall at 0, 300 and 1200 ms. By default the second is dropped and the third counts,
// which gives 1 and 2; with a throttle of 200 ms, given as text, all three count.
test.each([
  [{}, 1, 2],
  [{ throttleTime: '200' }, 2, 3],
  [{ disabled: true }, 0, 0],
  [{ loading: true }, 0, 0],
])('with %o a second tap after 300 ms, a third after 1200', async (props, soon, later) => {
  const onClick = vi.fn()
  show({ ...props, onClick })
  await tapAfter(0)
  await tapAfter(300)
  expect(onClick).toHaveBeenCalledTimes(soon)
  await tapAfter(900)
  expect(onClick).toHaveBeenCalledTimes(later)
})

test('busy until the handler is done', async () => {
  const work = deferred()
  const onClick = vi.fn(() => work.promise)
  show({ onClick })
  await tapAfter(0)
  expect(isBusy()).toBe(true)
  // This wait is far longer than the throttle time, so it is the unfinished promise that holds the
  // tap back.
  await tapAfter(7000)
  expect(onClick).toHaveBeenCalledTimes(1)

  work.resolve()
  await settle()
  expect(isBusy()).toBe(false)
  await tapAfter(0)
  expect(onClick).toHaveBeenCalledTimes(2)
})

test('an error of the handler is reported once and frees the button', async () => {
  expectError(/late|at once/)
  const onClick = vi.fn().mockRejectedValueOnce(new Error('late'))
  // The first tap gets the rejected promise and the second the immediate throw, in the order they
  // were queued. Both must be logged once and leave the button usable.
  show({ onClick: onClick.mockThrowOnce(new Error('at once')) })
  await tapAfter(0)
  expect(isBusy()).toBe(false)
  await tapAfter(2000)
  expect(isBusy()).toBe(false)
  expect(logRecords('jsError').map(({ data }) => JSON.stringify(data))).toEqual([
    expect.stringContaining('late'),
    expect.stringContaining('at once'),
  ])
})

test('a share button sends the card that its page makes of its record', async () => {
  const share = vi.fn()
  Object.assign(host, { share, isInstalled: () => true })
  const post = { id: 3 }
  const $onBtnShare = vi.fn(() => ({ title: '好物', path: '/a/b?id=3' }))
  await openPage({
    methods: { $onBtnShare },
    render: () => h(QovButton, { openType: 'share', appParameter: 'x', 'data-setshare': post }),
  })
  await tapAfter(0)
  // This tap falls within the throttle time, so the page is asked once and one card is sent.
  await tapAfter(300)
  expect($onBtnShare).toHaveBeenCalledExactlyOnceWith({
    from: 'button',
    target: { dataset: { setshare: post }, appParameter: 'x' },
  })
  expect(share.mock.calls).toMatchObject([[{ title: '好物', miniProgram: { path: '/a/b?id=3' } }]])
})
