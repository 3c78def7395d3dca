/*
 * Lists, saves and deletes a user's share templates and chooses the one in use. One table holds
 * the templates of all users, and each call that touches them narrows it to the caller's own. The
 * shop's template is not stored but built on request, and its state is derived from the user's
 * templates. The choice is therefore recorded in their `state` alone, with at most one of them in
 * use.
 */
import type {
  applySetting,
  deleteSetting,
  getShareSettingList,
  saveShareSetting,
  ShareSettingDraft,
} from '@/service/user/share-setting'
import type { getQrTemplate, requestShareSetting, ShareSetting } from '@/service/user/user'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { settings } from '../../settings.ts'
import { isInUse, STATE, templates } from './template-book.ts'

type TemplateCall = Call<ShareSettingDraft>

const maxTitleLength = 20
const maxContentLength = 40

const ownTemplates = ({ world, account }: Call<unknown>) =>
  templates(world).filter(({ uid }) => uid === account.uid)

/** The shop's template is in use while none of the user's own is. */
const shopTemplate = (call: Call<unknown>): ShareSetting => ({
  shareTitle: 'QOV好物商城',
  shareContent: '优选好物',
  shareImage: settings.VITE_SHOP_LOGO,
  state: ownTemplates(call).some(isInUse) ? STATE.UNUSED : STATE.IN_USE,
  isDefault: true,
})

/**
 * An id that belongs to another user's template is refused just like an unknown one.
 */
function requireOwn(call: TemplateCall) {
  const template = ownTemplates(call).find(({ id }) => id === call.fields.id)
  if (!template) throw new Refusal('该模板不存在')
  return template
}

export const endpoints: Endpoints = {
  'GET /pym-user/api/auth/user/share/config/detail'(
    call: Call,
  ): Answer<typeof requestShareSetting> {
    const shop = shopTemplate(call)
    // When the template in use is rejected or deleted, this falls back to the shop's.
    return {
      ...(ownTemplates(call).find(isInUse) ?? shop),
      defaultShareTitle: shop.shareTitle,
      defaultShareContent: shop.shareContent,
      defaultShareImage: shop.shareImage,
      limitTitleSize: maxTitleLength,
      limitContentSize: maxContentLength,
    }
  },

  'GET /pym-user/api/auth/user/share/config/list': (
    call: Call,
  ): Answer<typeof getShareSettingList> => ({
    configList: [shopTemplate(call), ...ownTemplates(call)],
    tips: '分享商城时，好友会看到所选模板的标题、文案和图片',
  }),

  'POST /pym-user/api/auth/user/share/config/save'(
    call: TemplateCall,
  ): Answer<typeof saveShareSetting> {
    const { world, account, fields } = call
    const { shareTitle, shareContent, shareImage } = fields
    if (!shareTitle || !shareContent || !shareImage) throw new Refusal('请填写完整')
    if (shareTitle.length > maxTitleLength || shareContent.length > maxContentLength) {
      throw new Refusal('标题或文案过长')
    }
    // Picking the three fields keeps anything else in the request, such as a `state` or `uid`, out
    // of the table.
    const content = { shareTitle, shareContent, shareImage }
    if (fields.id) {
      const template = requireOwn(call)
      // An edit leaves a template in use as it is, while a rejected one becomes unused and loses
      // its `reason`, so that it can be chosen again.
      const state = isInUse(template) ? STATE.IN_USE : STATE.UNUSED
      Object.assign(template, content, { state, reason: undefined })
    } else {
      // The 0 covers an empty table, where the maximum would otherwise be -Infinity. With the
      // sample ids 1 and 2, the next id is 3.
      const id = Math.max(0, ...templates(world).map((template) => template.id)) + 1
      templates(world).push({ ...content, id, uid: account.uid, state: STATE.UNUSED })
    }
  },

  'POST /pym-user/api/auth/user/share/config/delete'(
    call: TemplateCall,
  ): Answer<typeof deleteSetting> {
    const all = templates(call.world)
    // `requireOwn` throws for an unknown id before `splice` runs; an index of -1 would remove the
    // last template in the table, whoever owns it.
    all.splice(all.indexOf(requireOwn(call)), 1)
  },

  'POST /pym-user/api/auth/user/share/config/open'(
    call: TemplateCall,
  ): Answer<typeof applySetting> {
    // A call without an id chooses the shop's template: the loop below clears the user's choice
    // and nothing replaces it.
    const chosen = call.fields.id ? requireOwn(call) : undefined
    // This refusal must come before the loop, so that a failed call leaves the current choice in
    // place.
    if (chosen?.state === STATE.REJECTED) throw new Refusal('该模板已被驳回，请修改后再使用')
    for (const template of ownTemplates(call).filter(isInUse)) template.state = STATE.UNUSED
    if (chosen) chosen.state = STATE.IN_USE
  },

  'POST /pym-moments/api/auth/qr_template/get': (): Answer<typeof getQrTemplate> =>
    ['gift', 'beauty', 'trip'].map((name) => ({ image: picture(`posters/${name}.webp`) })),
}
