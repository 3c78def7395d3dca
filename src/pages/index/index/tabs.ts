import { defineAsyncComponent } from 'vue'
import type { Component } from 'vue'
import IconChat from 'icon:chat-circle-dots'
import IconChatFill from 'icon:chat-circle-dots-fill'
import IconHouse from 'icon:house'
import IconHouseFill from 'icon:house-fill'
import IconBag from 'icon:shopping-bag'
import IconBagFill from 'icon:shopping-bag-fill'
import IconUser from 'icon:user'
import IconUserFill from 'icon:user-fill'
import EmptyTab from './empty-tab.vue'
import HomeTab from './home-tab.vue'

interface Tab {
  key: string
  label: string
  icon: Component
  chosenIcon: Component
  view: Component
  /** The name of the tab in the record of page views. */
  path: string
}

export const tabs: Tab[] = [
  {
    key: 'homeRef',
    label: '首页',
    icon: IconHouse,
    chosenIcon: IconHouseFill,
    view: HomeTab,
    path: '/pages/index/index',
  },
  {
    key: 'interactiveRef',
    label: '互动',
    icon: IconChat,
    chosenIcon: IconChatFill,
    view: EmptyTab,
    path: '/pages/index/interactive-center',
  },
  {
    key: 'cartRef',
    label: '购物车',
    icon: IconBag,
    chosenIcon: IconBagFill,
    view: EmptyTab,
    path: '/pages/index/cart',
  },
  {
    key: 'mineRef',
    label: '我的',
    icon: IconUser,
    chosenIcon: IconUserFill,
    view: defineAsyncComponent(() => import('./user.vue')),
    path: '/pages/index/user',
  },
]
