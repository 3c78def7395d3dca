import { browserFile } from '../browser-file.ts'
import { json } from '../http.ts'
import type { Answer, Request } from '../http.ts'
import type { Visit } from '../world.ts'
import { showPage } from './page.ts'
import { sections } from './sections.ts'

const calls = new Map(Object.values(sections).flatMap(({ calls = {} }) => Object.entries(calls)))

export const answerPanel =
  (visit: Visit) =>
  ({ path, body }: Request): Promise<Answer> | Answer => {
    if (path === '/') return showPage()
    const call = calls.get(path.slice(1))
    if (!call) return browserFile(path)
    const fields = Object.fromEntries(new URLSearchParams(body))
    return json(visit((world) => call(world, fields)) ?? null)
  }
