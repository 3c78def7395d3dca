/*
 * Mounts a component with an events option and emits before, during and after the time it is
 * mounted; only the events in between may arrive, with all their values.
 */
import { defineComponent } from 'vue'
import { expect, test } from 'vitest'
import { bus } from '@/kit/bus'
import { expectError, logRecords, mount, settle } from '@tests/support'

declare module '@/kit/bus' {
  interface BusEvents {
    'order-update': unknown[]
    broken: []
  }
}

test('a component receives its events while it is mounted, and its errors reach the app', async () => {
  const received: unknown[] = []
  expectError('broken')
  const { unmount } = mount(
    defineComponent({
      events: { 'order-update': 'refresh', broken: 'fail' },
      // The listeners are added on mounting, which comes after created.
      created: () => bus.emit('order-update', 'too early'),
      methods: {
        refresh: (...values: unknown[]) => received.push(values),
        fail() {
          throw new Error('broken')
        },
      },
      render: () => null,
    }),
  )

  bus.emit('order-update', { orderNo: 3 }, 'cancel')
  bus.emit('broken')
  unmount()
  bus.emit('order-update', 'too late')
  expect(received).toEqual([[{ orderNo: 3 }, 'cancel']])
  await settle()
  // Vue's error handling passes the handler's error to the logger, so it doesn't interrupt emit.
  expect(logRecords('jsError')).toHaveLength(1)
})
