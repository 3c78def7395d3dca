/*
 * Makes the codes that lead to a shared page: a QR code as a PNG data URL, and a short link. The
 * QR code depends on the request alone, while a short link is also stored in the world's
 * `shortLinks` table, from which its page can be found again.
 */
import { createHash } from 'node:crypto'
import { correction, generate } from 'lean-qr'
import { toPngDataURL } from 'lean-qr/extras/node_export'
import type { getShopLink, getWxQrCode } from '@/service/share-code'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { settings } from '../../settings.ts'
import { table } from '../../world.ts'

/** App routes by short-link code. */
export const shortLinks = table('shortLinks', (): Record<string, string> => ({}))

export const endpoints: Endpoints = {
  'GET /wechat-central/api/auth/wx/get_wx_qr_code': ({
    fields: { page, scene },
    origin,
  }): Answer<typeof getWxQrCode> => {
    const code = generate(`${origin}/#/${page}?scene=${scene}`, {
      minCorrectionLevel: correction.L,
    })
    return toPngDataURL(code, { pad: 2, scale: 8 })
  },

  'POST /pym-marketing/api/auth/video/channel/generate/shortlink': ({
    fields: { pageUrl = '' },
    world,
    origin,
  }): Answer<typeof getShopLink> => {
    // The code is cut from a hash of the URL, so the same `pageUrl` yields the same link and
    // storing it again changes nothing. Base64url has no `/`, so the code stays a single path
    // segment.
    const code = createHash('sha1').update(pageUrl).digest('base64url').slice(0, 6)
    shortLinks(world)[code] = pageUrl
    return `${origin}${settings.VITE_WEB_SITE}/s/${code}`
  },
}
