import { service } from '@/framework'

/** Resolves with whether the text is free of banned words. */
export const reviewText = (text: string) =>
  service.postJson<boolean>({ url: '/pym-moments/api/auth/text/review', data: { text } })
