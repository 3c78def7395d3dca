/*
 * Converts a share template to the editor's form and back to a draft for saving. findProblem
 * judges the draft, after the texts were cut.
 */
import type { ShareSettingDraft } from '@/service/user/share-setting'
import type { ShareSetting, ShareSettingDetail } from '@/service/user/user'

export interface TemplateForm {
  title: string
  content: string
  pictures: string[]
}

export type Limits = Pick<ShareSettingDetail, 'limitTitleSize' | 'limitContentSize'>

const defaultLimit = 30

/**
 * A limit of 0 counts as missing too and becomes 30.
 */
export const limitsOf = (detail?: Partial<Limits>): Limits => ({
  limitTitleSize: detail?.limitTitleSize || defaultLimit,
  limitContentSize: detail?.limitContentSize || defaultLimit,
})

/**
 * An empty image gives an empty list, not a list holding an empty address.
 */
export const formOf = (template: Partial<ShareSetting>): TemplateForm => ({
  title: template.shareTitle ?? '',
  content: template.shareContent ?? '',
  pictures: template.shareImage ? [template.shareImage] : [],
})

export const draftOf = (form: TemplateForm, limits: Limits): ShareSettingDraft => ({
  shareTitle: form.title.slice(0, limits.limitTitleSize),
  shareContent: form.content.slice(0, limits.limitContentSize),
  shareImage: form.pictures.join(','),
})

/**
 * Returns the first problem in field order, or undefined when the draft is complete.
 */
export function findProblem({ shareTitle, shareContent, shareImage }: ShareSettingDraft) {
  if (!shareTitle) return '请输入分享页标题'
  if (!shareContent) return '请输入分享页文案'
  if (!shareImage) return '请上传分享图片'
}
