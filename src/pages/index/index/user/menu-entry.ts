/*
 * Decides where a tap on an entry of the user tab's menu leads. Fixed destinations are tried
 * first, then the running campaigns, and other links go on to `jump`.
 */
import type { ComponentPublicInstance } from 'vue'
import { $push, $toast } from '@/framework/utils/common'
import { store } from '@/framework/store'
import { getLotteryList, getSignList } from '@/service/user/user'
import type { MenuEntry } from '@/service/user/user'
import { isInFront } from '@/utils/in-front'
import { jump } from '@/utils/jump'
import type { LinkTarget } from '@/utils/jump'

export const settingsEntry = '账号设置'
const hotEntry = '热门活动'

/** A single running campaign opens directly; several open their list. */
const campaigns = new Map([
  [
    'award',
    {
      load: getLotteryList,
      page: (id: number) => `/sp-user/user/trantabledraw?lotteryId=${id}`,
      list: '/sp-user/user/trantabledrawList',
    },
  ],
  [
    'signIn',
    {
      load: getSignList,
      page: (id: number) => `/sp-marketing/sign-in/index?id=${id}`,
      list: '/sp-marketing/sign-in/list',
    },
  ],
])

/**
 * Unreadable text, the empty string included, gives `undefined`, while the text "null" gives
 * `null`. The caller stops at the first but lets the second through.
 */
function readJump(text: string): LinkTarget | null | undefined {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

type Caller = Pick<ComponentPublicInstance, '$' | '$props' | '$parent' | 'myUserInfo'>

export async function openMenuEntry(entry: MenuEntry, caller: Caller) {
  const { menuName, _isMyShare } = entry
  if (menuName === settingsEntry) store.setHasClickSerSet()
  // Must come before the link is parsed: a share entry may have an empty `jump`, which would end
  // the function below.
  if (_isMyShare) return void $push('/sp-user/share/setting')

  const link = readJump(entry.jump)
  if (link === undefined) return
  if (menuName === hotEntry && !link?.key) return void $push('/sp-marketing/hot-active/hotindex')
  const campaign = campaigns.get(link?.key ?? '')
  if (!campaign) return jump(entry.jump, caller)

  const running = (await campaign.load()) ?? []
  // The user may have left during the request, and a late answer must not open a page over the new
  // one.
  if (caller.$.isUnmounted || !isInFront(caller)) return
  if (!running.length) return void $toast('当前没有正在进行中的活动哦～')
  void $push(running.length === 1 ? campaign.page(running[0]!.id) : campaign.list)
}
