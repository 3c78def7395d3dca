/*
 * Accepts log posts and keeps them for the log section. answerLog checks the path, then the
 * channel and signature, and only then parses the body and changes the table.
 */
import { md5 } from '../../../src/utils/md5.ts'
import { json } from '../../http.ts'
import type { Reply, Request } from '../../http.ts'
import { settings } from '../../settings.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'

interface LogRecord {
  uid?: number
  page: string
  data: string
  sequence: number
  type: string
  receivedAt: number
}

const maxKept = 300
const paths = ['/page', '/event', '/jsError']

/** Received log records, newest first. */
export const logRecords = table('logRecords', (): LogRecord[] => [])

export function answerLog(world: World, { path, headers, body }: Request): Reply {
  if (!paths.includes(path)) return json({ error: `没有日志类型 ${path}` }, { status: 404 })
  const sign = md5(headers['x-client-time'] + settings.VITE_LOG_SECRET)
  if (headers['x-log-channel'] !== 'qov' || headers['x-client-sign'] !== sign) {
    return json({ error: '日志签名错误' }, { status: 403 })
  }
  const records = logRecords(world)
  // receivedAt comes last, so the world's clock overrides any value in the body.
  records.unshift({ ...JSON.parse(body), receivedAt: now(world) })
  // Drops what lies past index 299, the oldest records.
  records.splice(maxKept)
  return json({ code: 0 })
}
