/*
 * Builds the share data of a courtesy page from its path and query, under a fixed title and
 * picture.
 */
import { campaignShare } from '@/components/campaign/share'

const image = `${import.meta.env.VITE_IMAGE_HOST}/courtesy-share.png`

export const courtesyShare = (path: string, query: Record<string, string | number>) =>
  campaignShare({ path, query, title: '前N有礼赢好礼', image })
