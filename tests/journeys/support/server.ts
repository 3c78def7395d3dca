/*
 * Starts two servers before the journeys and stops them afterwards. Each is a child process that
 * builds the app into a temporary folder and reports its address in a message. The addresses reach
 * the journeys through environment variables.
 */
import { fork } from 'node:child_process'
import { once } from 'node:events'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

async function serveBuild(mode: 'production' | 'development') {
  const folder = await mkdtemp(join(tmpdir(), 'qov-journeys-'))
  const env = { ...process.env, NODE_ENV: mode, SANDBOX_DIR: join(folder, 'sandbox') }
  const server = fork(join(import.meta.dirname, 'serve-build.js'), [folder], { env, execArgv: [] })
  // Created early, so `stop` can also await an exit that has already happened.
  const ended = once(server, 'exit')
  // An exit yields a code or null in place of the address, which the type check below catches.
  const [url] = await Promise.race([once(server, 'message'), ended])
  if (typeof url !== 'string') throw new Error(`The ${mode} build failed.`)

  async function stop() {
    server.kill()
    // The folder goes only after the process that uses it has ended.
    await ended
    await rm(folder, { recursive: true, force: true })
  }
  return { url, stop }
}

/** Serves the build that users get, and a development build, because only that has Vue's warnings. */
export default async function startServers() {
  const [production, development] = await Promise.all([
    serveBuild('production'),
    serveBuild('development'),
  ])
  process.env.JOURNEYS_URL = production.url
  process.env.JOURNEYS_DEVELOPMENT_URL = development.url
  return () => Promise.all([production.stop(), development.stop()])
}
