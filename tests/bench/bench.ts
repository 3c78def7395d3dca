/*
 * Runs the same steps on every build and prints the median of each measured row. Each build gets a
 * fresh phone page per round, and its values are collected by row name and build index until the
 * table is printed.
 */
import { test } from '@playwright/test'
import { builds } from './builds.ts'
import { openPhone } from './phone.ts'
import { account, steps } from './steps.ts'

const rounds = Number(process.env.BENCH_ROUNDS) || 7

/**
 * Takes the middle value, or the upper of the two middle ones: index 3 of 7, index 2 of 4.
 */
const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1]!

/**
 * Number() drops trailing zeros: 0.1234 gives 0.123, 12.04 gives 12, and 1234.6 gives 1235.
 */
const format = (value: number) => String(Number(value.toFixed(value < 1 ? 3 : value < 200 ? 1 : 0)))

function printTable(samples: Map<string, number[][]>) {
  const print = (name: string, cells: string[]) =>
    console.log(name.padEnd(28) + cells.map((cell) => cell.padStart(9)).join(''))

  print(`median of ${rounds}`, builds.length > 1 ? ['this', 'other', 'ratio'] : [])
  for (const [row, perBuild] of samples) {
    const [own, other] = perBuild.map(median) as [number, number?]
    const comparison =
      other === undefined ? [] : [format(other), other ? (own / other).toFixed(2) : '']
    print(row, [format(own), ...comparison])
  }
}

test('the production build on a slow phone', async ({ browser }) => {
  const samples = new Map<string, number[][]>()

  // The builds take turns, so that a busy machine slows all alike. Round 0 warms the servers up.
  for (let round = 0; round <= rounds; round++) {
    for (const [index, { port }] of builds.entries()) {
      const page = await openPhone(browser, `http://localhost:${port}`, account)
      for (const step of steps) {
        for (const [row, value] of Object.entries(await step(page))) {
          if (!samples.has(row))
            samples.set(
              row,
              builds.map(() => []),
            )
          // Round 0 creates the rows but adds no values, so 7 rounds mean 8 runs.
          if (round) samples.get(row)![index]!.push(value!)
        }
      }
      await page.close()
    }
  }
  printTable(samples)
})
