import { service } from '@/framework'

interface ImageInfo {
  width: number
  height: number
  format: string
  size: number
}

/** A picture of the mini-program code that opens the page; `scene` is "id=3,uid=7". */
export const getWxQrCode = (data: { page: string; scene: string }) =>
  service.get<string>({ url: '/wechat-central/api/auth/wx/get_wx_qr_code', data, needsData: true })

/** A short link to a page; `pageUrl` has no leading slash. */
export const getShopLink = (data: { pageTitle: string; pageUrl: string }) =>
  service.postJson<string>({
    url: '/pym-marketing/api/auth/video/channel/generate/shortlink',
    data,
    needsData: true,
  })

export const productImgData = (image: string) =>
  service.get<ImageInfo>({
    url: `${new URL(image, location.href).href}?imageInfo`,
    isToastError: false,
    thirdReq: true,
  })
