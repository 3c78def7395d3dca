type StepRange = [smallest: number, largest: number]

/** How far a counter moves at once, by its distance from the target. */
export interface StepTable {
  rows: [from: number, below: number, steps: StepRange][]
  otherwise: StepRange
}

export const hotCommentSteps: StepTable = {
  rows: [
    [1, 10, [1, 1]],
    [10, 30, [2, 5]],
    [30, 60, [5, 10]],
    [60, 100, [20, 40]],
    [100, 200, [15, 40]],
  ],
  otherwise: [30, 50],
}

export const salesSteps: StepTable = {
  rows: [
    [1, 50, [1, 2]],
    [50, 100, [2, 4]],
    [100, 400, [10, 30]],
    [400, 600, [30, 60]],
    [600, 800, [60, 80]],
    [800, 1400, [80, 100]],
    [8000, 15_000, [1000, 2000]],
  ],
  otherwise: [300, 500],
}

/** The number after one random step; it never passes the target. */
export function nextCount(shown: number, target: number, { rows, otherwise }: StepTable) {
  const distance = target - shown
  const row = rows.find(([from, below]) => from <= distance && distance < below)
  const [smallest, largest] = row?.[2] ?? otherwise
  return Math.min(target, shown + smallest + Math.floor(Math.random() * (largest - smallest + 1)))
}
