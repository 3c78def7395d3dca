/*
 * Fetches agreements and other texts by key. The agreement list carries titles and keys but no
 * content, which takes a second request.
 */
import { service } from '@/framework'

export interface RichText {
  title: string
  content: string
}

export const agreementList = () =>
  service.postJson<{ key: string; title: string }[]>({
    url: '/pym-common/api/open/qov/agreement',
    fallback: [],
  })

export const agreementDetail = (key: string) =>
  service.postForm<RichText>({ url: '/pym-common/api/open/agreement/detail', data: { key } })

export const getRichText = (key: string) =>
  service.postForm<RichText>({ url: '/pym-common/api/intro/detail', data: { key } })
