/*
 * Answers the panel's requests: two drawn pages, the calls that features define, and browser files
 * for any other path.
 */
import { browserFile } from '../browser-file.ts'
import { json } from '../http.ts'
import type { Reply, Request } from '../http.ts'
import type { WithWorld } from '../world.ts'
import { calls } from './features.ts'
import { showOverview } from './overview.ts'
import { showPageList } from './page-list.ts'

export const answerPanel =
  (withWorld: WithWorld) =>
  ({ path, body }: Request): Promise<Reply> | Reply => {
    if (path === '/') return withWorld(showOverview)
    if (path === '/pages') return withWorld(showPageList)
    const call = calls.get(path.slice(1))
    if (!call) return browserFile(path)
    const fields = Object.fromEntries(new URLSearchParams(body))
    // A call that returns nothing is answered with null, because undefined has no JSON form.
    return json(withWorld((world) => call(world, fields)) ?? null)
  }
