import { service } from '@/framework'

/** A call whose fields and answer the back end doesn't fix, by its path in the health service. */
export const request = (method: 'get' | 'postJson' | 'postForm', path: string, data?: object) =>
  service[method]<unknown>({ url: `/pym-health/api/${path}`, data })
