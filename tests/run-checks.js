// Runs the named checks, or all, side by side. Each one's output is printed whole when it ends.
import { spawn } from 'node:child_process'

const checks = {
  // Without a cache: a function that becomes async changes the verdict on the files that call it.
  eslint: 'eslint .',
  prettier: 'prettier --check . --cache --cache-strategy content',
  types: 'vue-tsc --noEmit --incremental --tsBuildInfoFile node_modules/.cache/types.json',
  unit: 'vitest run --reporter minimal',
}

async function run(name) {
  const start = Date.now()
  const child = spawn(checks[name], { shell: true, stdio: ['ignore', 'pipe', 'pipe'] })
  const output = []
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (data) => output.push(data))
  const passed = (await new Promise((resolve) => child.on('close', resolve))) === 0

  const seconds = Math.round((Date.now() - start) / 1000)
  console.log(`${passed ? '✓' : '✗'} ${name} (${seconds} s)`)
  process.stdout.write(Buffer.concat(output))
  return passed
}

const names = process.argv.length > 2 ? process.argv.slice(2) : Object.keys(checks)
const results = await Promise.all(names.map(run))
const failed = names.filter((_name, index) => !results[index])

if (failed.length) {
  console.error(`\nFailed: ${failed.join(', ')}`)
  process.exitCode = 1
}
