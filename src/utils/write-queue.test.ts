import { expect, test } from 'vitest'
import { writeQueue } from './write-queue'

interface Write {
  value: number
  answer(): void
  refuse(): void
}

const settled = () => new Promise((resolve) => setTimeout(resolve))

/** Wishes for 2, and for the others while it is on its way; `refused` are those that fail. */
async function run(others: number[], refused: number[]) {
  const writes: Write[] = []
  const wish = writeQueue(
    1,
    (value) =>
      new Promise<void>((answer, refuse) => writes.push({ value, answer, refuse: () => refuse() })),
  )
  const results = [2, ...others].map(wish)
  for (let index = 0; index < writes.length; index++) {
    expect(writes).toHaveLength(index + 1)
    const { value, answer, refuse } = writes[index]!
    if (refused.includes(value)) refuse()
    else answer()
    await settled()
  }
  const held = new Set(await Promise.all(results))
  return { written: writes.map(({ value }) => value), held: [...held] }
}

test.each([
  ['one wish', [], [], [2], 2],
  ['the latest of several', [3, 4, 5], [], [2, 5], 5],
  ['back to the start', [3, 1], [], [2, 1], 1],
  ['a refusal', [], [2], [2], 1],
  ['a refusal with a later wish', [3], [2], [2, 3], 3],
  ['a later wish refused', [3], [3], [2, 3], 2],
  ['all refused', [3, 4], [2, 4], [2, 4], 1],
])('%s', async (_name, others, refused, written, held) => {
  expect(await run(others, refused)).toEqual({ written, held: [held] })
})

test('a wish after the end is written anew', async () => {
  const written: number[] = []
  const wish = writeQueue(1, async (value) => written.push(value))
  expect([await wish(2), await wish(2), await wish(1)]).toEqual([2, 2, 1])
  expect(written).toEqual([2, 1])
})
