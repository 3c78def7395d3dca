/*
 * Loads the groups of menus for the interactive centre and reports a click on a menu's prompt. The
 * `msgPromptId` from the list is what `menuClick` sends back.
 */
import { service } from '@/framework'

export interface InteractiveMenuGroup {
  subjectId: number
  subjectName: string
  menuList: InteractiveMenu[]
}

export interface InteractiveMenu {
  menuIcon: string
  menuName: string
  /** JSON text of a link. */
  jump?: string
  /** Set until the user has followed the prompt. */
  msgPromptId?: number
  msgPromptContent?: string
  msgPromptImage?: string
}

export const interactiveCenterList = () =>
  service.get<InteractiveMenuGroup[] | null>({
    url: '/pym-marketing/api/transform/interactive_center/home',
  })

/**
 * Needs the prompt's id, so it applies only to menus where `msgPromptId` is set.
 */
export const menuClick = (msgPromptId: number) =>
  service.get<unknown>({
    url: '/pym-marketing/api/transform/interactive_center/menu_click',
    data: { msgPromptId },
  })
