import { createApp, defineComponent } from 'vue'
import { expect, test, vi } from 'vitest'
import { bus } from '@/kit/bus'
import { installEvents } from './events'

declare module '@/kit/bus' {
  interface BusEvents {
    'order-update': unknown[]
    broken: []
  }
}

test('a component receives its events while it is mounted, and its errors reach the app', () => {
  const heard: unknown[] = []
  const app = createApp(
    defineComponent({
      events: { 'order-update': 'refresh', broken: 'fail' },
      created: () => bus.emit('order-update', 'too early'),
      methods: {
        refresh: (...values: unknown[]) => heard.push(values),
        fail() {
          throw new Error('broken')
        },
      },
      render: () => null,
    }),
  )
  const errorHandler = vi.fn()
  app.config.errorHandler = errorHandler
  installEvents(app)
  app.mount(document.createElement('div'))

  bus.emit('order-update', { orderNo: 3 }, 'cancel')
  bus.emit('broken')
  app.unmount()
  bus.emit('order-update', 'too late')
  expect(heard).toEqual([[{ orderNo: 3 }, 'cancel']])
  expect(errorHandler).toHaveBeenCalledOnce()
})
