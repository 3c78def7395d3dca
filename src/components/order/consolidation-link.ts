import { store } from '@/framework/store'
import { openInBrowser } from '@/kit/other-apps'
import { $openMiniProgram } from '@/utils/common'

const consolidationPartnerChannel = import.meta.env.VITE_CONSOLIDATION_PARTNER_CHANNEL
const consolidationPartnerOriginId = import.meta.env.VITE_CONSOLIDATION_PARTNER_ORIGIN_ID
const consolidationPartnerUserPage = import.meta.env.VITE_CONSOLIDATION_PARTNER_USER_PAGE

/**
 * One warehouse is reached through its mini program, all others through their web address.
 * `userPage` replaces the mini program's page, and ends where the user's id is appended.
 */
export function openConsolidationLink(
  channel: string | undefined,
  url: string | undefined,
  userPage = `${consolidationPartnerUserPage}?`,
) {
  if (channel !== consolidationPartnerChannel) return void openInBrowser(url)
  const scene = `jumpurl:${userPage}qovuid=${store.user.myUserId ?? 0}`
  $openMiniProgram({
    originId: consolidationPartnerOriginId,
    type: 0,
    miniPath: `/pages/index/index?scene=${encodeURIComponent(scene)}`,
  })
}
