import { service } from '@/framework'

type FileId = number | string

/** The id of the file that holds a shop's certificate. */
export const getShopCert = (shopId: string) =>
  service.postForm<FileId>({
    url: '/pym-pay-account/api/shopkeeper/get_mer_cert_pic',
    data: { uid: shopId },
    needsData: true,
  })

/** The URLs of files, by their ids. */
export const getFileByIds = (fileId: FileId) =>
  service.get<Record<FileId, string | undefined>>({
    url: '/pym-pay-account/api/auth/asset/files',
    data: { reqIds: fileId },
    fallback: {},
  })
