import { resolve } from 'node:path'

export const project = resolve(import.meta.dirname, '../..')

const { BENCH_AGAINST, PORT } = process.env
const firstPort = Number(PORT) || 5190

/** This checkout and, for comparison, the one that BENCH_AGAINST names. */
export const builds = [project, ...(BENCH_AGAINST ? [BENCH_AGAINST] : [])].map((folder, index) => ({
  checkout: resolve(project, folder),
  outDir: resolve(project, `dist/bench/${index}`),
  port: firstPort + index,
}))
