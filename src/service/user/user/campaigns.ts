/*
 * Requests the campaigns in progress and the start page of a terminal. The back end's start page
 * has no type, so selectStartPage derives one from the URL for its callers.
 */
import { common, service } from '@/framework'

export interface SignInCampaign {
  id: number
  name: string
  startTime: string
  endTime: string
}

export interface StartPage {
  showUrl?: string
  /** JSON text of a link. */
  jump?: string
  type: 'video' | 'image'
}

export const getSignList = () =>
  service.get<SignInCampaign[]>({
    url: '/pym-moments/api/auth/sign_in_promotion/in_progress',
    fallback: [],
  })

export const getLotteryList = () =>
  service.get<{ id: number; title: string }[]>({
    url: '/pym-moments/api/auth/lottery/in_progress',
    fallback: [],
  })

export const requestStartPage = (terminal: string) =>
  service.get<Omit<StartPage, 'type'> | null>({
    url: '/pym-common/api/terminal/app_start_page',
    data: { terminal },
  })

export async function selectStartPage(terminal: string): Promise<StartPage> {
  const answer = await requestStartPage(terminal)
  // Spreading a null answer is allowed and adds nothing, so a terminal without a start page gives
  // { type: 'image' }.
  return { ...answer, type: common.$isVideo(answer?.showUrl) ? 'video' : 'image' }
}
