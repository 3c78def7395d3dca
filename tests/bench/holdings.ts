/*
 * Counts what a page keeps alive, partly inside the page and partly through the browser's
 * debugging protocol. countTimers has to be installed before the app's scripts, because it
 * replaces the window's timer functions and records the pending ids in a global set. holdings
 * later reads that set, and takes the other figures from a heap snapshot, the browser's counters
 * and live instances.
 */
import type { CDPSession, Page } from '@playwright/test'

declare global {
  var pendingTimers: Set<number>
}

/** Runs in the browser before the app does. */
export function countTimers() {
  const pending = (globalThis.pendingTimers = new Set<number>())
  const { setTimeout: after, setInterval: every, clearTimeout: stop } = window
  // Timeouts and intervals share one pool of ids, so one function clears both. Unknown or finished
  // ids are ignored.
  const clear = (id: number) => pending.delete(id) && stop(id)
  Object.assign(window, {
    setTimeout(callback: (...values: unknown[]) => void, delay: number, ...values: unknown[]) {
      // The id leaves the set before the callback runs, so a timer that starts its successor is
      // counted once.
      const id = after(() => pending.delete(id) && callback(...values), delay)
      pending.add(id)
      return id
    },
    setInterval(callback: () => void, delay: number) {
      const id = every(callback, delay)
      pending.add(id)
      return id
    },
    clearTimeout: clear,
    clearInterval: clear,
  })
}

/** The fewest within five seconds, which leaves out the short ones that come and go. */
async function lastingTimers(page: Page) {
  // 20 samples, 250 ms apart, cover the five seconds.
  let fewest = Infinity
  for (let sample = 0; sample < 20; sample++) {
    fewest = Math.min(fewest, await page.evaluate(() => pendingTimers.size))
    await page.waitForTimeout(250)
  }
  return fewest
}

/** The size of the script's objects, without compiled code and what the debugger itself records. */
async function dataSize(session: CDPSession) {
  let json = ''
  // Must be listening before the snapshot is requested, since the JSON arrives in chunks.
  session.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => (json += chunk))
  await session.send('HeapProfiler.takeHeapSnapshot')
  const { snapshot, nodes } = JSON.parse(json)
  const { node_fields: fields, node_types: types } = snapshot.meta
  const size = fields.indexOf('self_size')
  let bytes = 0
  // All nodes lie in one flat array, each taking fields.length numbers, the first being its type.
  // With 7 fields and self_size at index 3, the second node's size would be at 10.
  for (let node = 0; node < nodes.length; node += fields.length) {
    if (/^(object|closure|array|.*string)$/.test(types[0][nodes[node]])) bytes += nodes[node + size]
  }
  return bytes
}

/** What the page holds after a garbage collection. */
export async function holdings(page: Page) {
  const session = await page.context().newCDPSession(page)

  /** Finds the instances in the heap, because a production build exposes none of them. */
  async function count<Instance>(className: string, counter: (all: Instance[]) => number) {
    // The prototype is only a handle by which queryObjects finds the instances.
    const { result } = await session.send('Runtime.evaluate', {
      expression: `${className}.prototype`,
    })
    const { objects } = await session.send('Runtime.queryObjects', {
      prototypeObjectId: result.objectId!,
    })
    // The counter is sent as source text and runs in the page, with the array of instances as
    // `this`, so it can't use variables from this module.
    const answer = await session.send('Runtime.callFunctionOn', {
      objectId: objects.objectId,
      functionDeclaration: `function () { return (${counter})(this) }`,
    })
    return answer.result.value as number
  }

  // Collected first, so that unreachable objects don't count in the figures below.
  await session.send('HeapProfiler.collectGarbage')
  const { usedSize } = await session.send('Runtime.getHeapUsage')
  const { nodes, jsEventListeners } = await session.send('Memory.getDOMCounters')
  const held = {
    'heap (kB)': Math.round(usedSize / 1000),
    'data (kB)': Math.round((await dataSize(session)) / 1000),
    nodes,
    listeners: jsEventListeners,
    timers: await lastingTimers(page),
    'bus handlers': await count<Map<string, unknown[]>>('Map', (maps) => {
      // The bus is recognised by an event name among its keys, so the app must have a handler
      // registered for it by now.
      const bus = maps.find((map) => map.size && map.has('live-control-event'))!
      return [...bus.values()].flat().length
    }),
    connections: await count<EventSource>(
      'EventSource',
      (streams) => streams.filter(({ readyState }) => readyState !== EventSource.CLOSED).length,
    ),
    videos: await count<HTMLVideoElement>(
      'HTMLVideoElement',
      (videos) => videos.filter(({ src }) => src).length,
    ),
  }
  await session.detach()
  return held
}
