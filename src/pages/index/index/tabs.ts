/*
 * Describes the foot bar's four buttons in display order, each with a label and an icon for the
 * plain and the active state.
 */
import type { Component } from 'vue'
import IconChat from 'icon:chat-circle-dots'
import IconChatFill from 'icon:chat-circle-dots-fill'
import IconHouse from 'icon:house'
import IconHouseFill from 'icon:house-fill'
import IconBag from 'icon:shopping-bag'
import IconBagFill from 'icon:shopping-bag-fill'
import IconUser from 'icon:user'
import IconUserFill from 'icon:user-fill'

declare module '@/kit/bus' {
  interface BusEvents {
    onHomePageShow: []
  }
}

interface Tab {
  /**
   * Has to equal the tab's key in `tabViews`. It is also the `whichPage` value in addresses and
   * share links, so a rename must reach those too.
   */
  key: string
  label: string
  icon: Component
  activeIcon: Component
}

export const tabs: Tab[] = [
  {
    key: 'homeRef',
    label: '首页',
    icon: IconHouse,
    activeIcon: IconHouseFill,
  },
  {
    key: 'interactiveRef',
    label: '互动',
    icon: IconChat,
    activeIcon: IconChatFill,
  },
  {
    key: 'cartRef',
    label: '购物车',
    icon: IconBag,
    activeIcon: IconBagFill,
  },
  {
    key: 'mineRef',
    label: '我的',
    icon: IconUser,
    activeIcon: IconUserFill,
  },
]
