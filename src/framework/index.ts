import { session } from '@/kit/storage'
import * as common from './utils/common'
import { date } from './utils/date'

export { config } from './config'
export { hooks } from './hooks'
export { service } from './service'
export { store } from './store'
export { common }

export const storage = { getSession: session.get }
export const utils = { date, common }
