/*
 * Drives the queue with writes that are answered or refused by hand, to check which values are
 * sent and what the callers get back.
 */
import { expect, test } from 'vitest'
import { settle } from '@tests/support'
import { writeQueue } from './write-queue'

interface Write {
  value: number
  answer(): void
  refuse(): void
}

/**
 * Queues 2, then the other values while 2 is being written; writes of the `refused` values fail.
 */
async function run(others: number[], refused: number[]) {
  const writes: Write[] = []
  const enqueue = writeQueue(
    1,
    (value) =>
      new Promise<void>((answer, refuse) => writes.push({ value, answer, refuse: () => refuse() })),
  )
  // The first call starts its write synchronously, so `writes` already has an entry when the loop
  // begins; the other calls only replace the wanted value.
  const results = [2, ...others].map(enqueue)
  // The length is read again on each turn, so a write that the queue starts after `settle` is
  // handled too.
  for (let index = 0; index < writes.length; index++) {
    expect(writes).toHaveLength(index + 1)
    const { value, answer, refuse } = writes[index]!
    if (refused.includes(value)) refuse()
    else answer()
    await settle()
  }
  // The set shrinks to one entry only if all the calls resolve with the same value.
  const held = new Set(await Promise.all(results))
  return { written: writes.map(({ value }) => value), held: [...held] }
}

// In 'back to the start', 1 is written again because 2 has been saved by then.
test.each([
  ['one value', [], [], [2], 2],
  ['the latest of several', [3, 4, 5], [], [2, 5], 5],
  ['back to the start', [3, 1], [], [2, 1], 1],
  ['a refusal', [], [2], [2], 1],
  ['a refusal with a later value', [3], [2], [2, 3], 3],
  ['a later value refused', [3], [3], [2, 3], 2],
  ['all refused', [3, 4], [2, 4], [2, 4], 1],
])('%s', async (_name, others, refused, written, held) => {
  expect(await run(others, refused)).toEqual({ written, held: [held] })
})

test('a value queued after the queue has emptied is written', async () => {
  const written: number[] = []
  const enqueue = writeQueue(1, async (value) => written.push(value))
  expect([await enqueue(2), await enqueue(2), await enqueue(1)]).toEqual([2, 2, 1])
  expect(written).toEqual([2, 1])
})
