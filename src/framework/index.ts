import { session } from '@/kit/storage'
import * as common from './utils/common'

export { config } from './config'
export { hooks } from './hooks'
export { service } from './service'
export { store } from './store'
export { common }

export const storage = { getSession: session.get }
/** Without `date`, which is imported where it is used: the start doesn't need its library. */
export const utils = { common }
