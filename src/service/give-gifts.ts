import { service } from '@/framework'

/** Answers whether the text is free of words that nobody may send. */
export const reviewText = (text: string) =>
  service.postJson<boolean>({ url: '/pym-moments/api/auth/text/review', data: { text } })
