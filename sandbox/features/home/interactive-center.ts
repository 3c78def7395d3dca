/*
 * Serves the interactive menu and remembers which of its prompts each user has clicked. The menu
 * is built anew for each request, and the prompts that the user has followed are then taken out of
 * their rows. A click adds the prompt's id to the user's list in the world, so the next request
 * for the menu no longer shows it. The menu item itself stays.
 */
import type {
  interactiveCenterList,
  InteractiveMenu,
  InteractiveMenuGroup,
  menuClick,
} from '@/service/home'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { customerServiceLink, pageLink, topicLink } from '../../links.ts'
import { picture } from '../../pictures.ts'
import { table } from '../../world.ts'

/** The ids of the prompts already clicked, by uid. */
const followed = table('followedPrompts', (): Record<number, number[]> => ({}))

/** All guests share the uid 0. */
const promptsOf = ({ world, visitor }: Call<unknown>) => (followed(world)[visitor?.uid ?? 0] ??= [])

const menu = (icon: string, menuName: string, jump: string): InteractiveMenu => ({
  menuIcon: picture(`menu/${icon}.svg`),
  menuName,
  jump,
})

/**
 * These fields are spread into a menu row. The id must be unique across all groups, since a click
 * records nothing else.
 */
const prompt = (msgPromptId: number, msgPromptContent: string, goods: string) => ({
  msgPromptId,
  msgPromptContent,
  msgPromptImage: picture(`goods/${goods}.webp?imageView2/1/w/180/h/180`),
})

const agreementPage = (key: string) => pageLink(`/pages/richText/agreement?key=${key}`)

/**
 * The groups are answered in the order of this array, not by subjectId: 1, 2, 4, 5, 3.
 */
const groups = (): InteractiveMenuGroup[] => [
  {
    subjectId: 1,
    subjectName: '逛一逛',
    menuList: [
      {
        ...menu('suitcase-rolling', '春日轻装出发', topicLink('trip')),
        ...prompt(1, '两件八五折', 'hat-straw'),
      },
      menu('sparkle', '把气色放进口袋', topicLink('beauty')),
      menu('coffee', '慢下来的一杯茶', topicLink('home')),
      {
        ...menu('gift', '会员礼遇日', topicLink('member')),
        ...prompt(2, '专享礼盒上新了', 'lipstick-trio'),
      },
    ],
  },
  {
    subjectId: 2,
    subjectName: '找一找',
    menuList: [
      menu('magnifying-glass', '搜索好物', pageLink('/sp-order/product/search')),
      menu('star', '许愿池', pageLink('/sp-marketing/product/wish-list')),
    ],
  },
  {
    subjectId: 4,
    subjectName: '玩一玩',
    menuList: [
      menu('gift', '每周福袋', pageLink('/sp-marketing/blessing-bag/index?id=1')),
      menu('coins', '周年庆抽奖', pageLink('/sp-user/user/trantabledraw?lotteryId=1')),
      menu('sparkle', '春季新色由你定', pageLink('/sp-user/user/questionnaire?id=2')),
      menu('coins', '积分乐园', pageLink('/sp-marketing/integral/myintegral')),
      menu('star', '抽奖记录', pageLink('/sp-user/user/awardrecord?type=newType&id=[1,2,3,4,7]')),
      menu('coffee', '21天慢生活打卡', pageLink('/sp-marketing/check-in/index?id=1')),
      menu('package', '好物开箱打卡', pageLink('/sp-marketing/check-in/index?id=2')),
      menu('file-text', '专题活动报名', pageLink('/sp-marketing/collect/list')),
    ],
  },
  {
    subjectId: 5,
    subjectName: '晒一晒',
    menuList: [
      menu('users-three', '朋友们的圈', pageLink('/sp-user/circle/index')),
      menu('images', '活动专区', pageLink('/sp-marketing/activity-zone/index')),
      menu('link', '视频号带货链接', pageLink('/sp-marketing/wx-channels/post-index')),
    ],
  },
  {
    subjectId: 3,
    subjectName: '问一问',
    menuList: [
      menu('headset', '联系客服', customerServiceLink()),
      menu('coins', '积分规则', agreementPage('points_rule')),
      menu('file-text', '用户协议', agreementPage('QOV_login')),
    ],
  },
]

/**
 * Names the fields to keep, so a field added to the menu rows must be added here too, or it would
 * vanish once the prompt is clicked.
 */
function withoutPrompt({ menuIcon, menuName, jump }: InteractiveMenu): InteractiveMenu {
  return { menuIcon, menuName, jump }
}

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/interactive_center/home'(
    call: Call,
  ): Answer<typeof interactiveCenterList> {
    // A row without a prompt has no id and is left as it is. The test treats 0 as no id too, so
    // prompt ids start at 1.
    const isFollowed = ({ msgPromptId }: InteractiveMenu) =>
      !!msgPromptId && promptsOf(call).includes(msgPromptId)
    // After a click on prompt 1, the trip row keeps its icon, name and link but loses its prompt,
    // while the row with prompt 2 is unchanged.
    return groups().map((group) => ({
      ...group,
      menuList: group.menuList.map((row) => (isFollowed(row) ? withoutPrompt(row) : row)),
    }))
  },

  'GET /pym-marketing/api/transform/interactive_center/menu_click'(
    call: Call<{ msgPromptId: string }>,
  ): Answer<typeof menuClick> {
    // The id arrives as a string and must be stored as a number, because includes compares
    // strictly. A second click adds the id again, which changes nothing in the menu.
    promptsOf(call).push(Number(call.fields.msgPromptId))
  },
}
