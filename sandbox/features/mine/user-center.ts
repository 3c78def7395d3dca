/*
 * Answers the two requests behind the user center: the floors of menu entries and the style.
 * Entries are written without ids and get them from their position when the floors are built. The
 * lists are functions, so each answer has its own objects.
 */
import type {
  CenterStyle,
  getFloorList,
  getStyleConfig,
  MenuEntry,
  MenuFloor,
} from '@/service/user/user'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { customerServiceLink, pageLink, topicLink } from '../../links.ts'
import { picture } from '../../pictures.ts'

/**
 * The id is left out because floors() assigns it; an id written here would be overwritten.
 */
type Entry = Omit<MenuEntry, 'id'>

/**
 * Passes the icon on by name, while withPicture fills menuIcon with the result of picture()
 * instead. An entry made by these two helpers has one or the other.
 */
const withIcon = (icon: string, menuName: string, jump: string): Entry => ({
  icon,
  menuName,
  jump,
})

const withPicture = (name: string, menuName: string, jump: string): Entry => ({
  menuIcon: picture(`menu/${name}.svg`),
  menuName,
  jump,
})

const accountLink = (page: string) => pageLink(`/sp-user/user/${page}`)

const fourColumns = 0

/** The entry that shows the number of unclaimed gifts. */
const GIFTS_ENTRY = 11

/**
 * Order matters twice: it is the order on screen and it decides the ids. The gifts entry stands
 * eighth and gets id 8, while its systemId stays 11 wherever it is moved. A jump is either a link
 * or a JSON string with a key.
 */
const entries = (): Entry[] => [
  withIcon('a-hongbaokaquan2x', '红包卡券', accountLink('coupon')),
  withIcon('a-wodeqianbao2x', '我的钱包', pageLink('/sp-user/wallet/index')),
  withIcon('a-dizhiguanli2x', '地址管理', pageLink('/sp-user/address/list')),
  withIcon('sousuo', '搜索好物', pageLink('/sp-order/product/search')),
  withIcon('a-goumaishangpinicon3x', '分享好物', pageLink('/sp-marketing/share-cart/order')),
  withPicture('coffee', '会员礼遇', topicLink('member')),
  withPicture('sparkle', '热门活动', pageLink('/sp-marketing/hot-active/hotindex')),
  { ...withPicture('gift', '我的礼物', accountLink('mygift')), systemId: GIFTS_ENTRY },
  withPicture('coins', '每日签到', JSON.stringify({ key: 'signIn' })),
  withIcon('a-jifen2x', '积分规则', pageLink('/pages/richText/agreement?key=points_rule')),
  withIcon('a-kaipiaolishi2x', '开票历史', pageLink('/sp-order/invoice/history')),
  withPicture('star', '幸运抽奖', JSON.stringify({ key: 'award' })),
  withIcon('a-lianxikefu2x', '联系客服', customerServiceLink()),
  withIcon('a-tousujianyi2x', '投诉建议', accountLink('feedback')),
  withIcon('a-anquanyanzheng2x', '账号安全', accountLink('safe')),
  withIcon('a-zhanghaoshezhi2x', '账号设置', accountLink('setting')),
]

const moreEntries = (): Entry[] => [
  withIcon('gerenxinxi', '个人信息', accountLink('info')),
  withIcon('shenfen', '登录密码', accountLink('login-password')),
  withIcon('a-gundongzu18', '我的头衔', accountLink('title')),
  withIcon('a-erweimafenxiang2x', '分享海报', accountLink('share-qrcode')),
  { ...withIcon('a-fenxiang2x', '分享管理', ''), _isMyShare: true },
  withIcon('xiaoxi', '消息中心', accountLink('message')),
  withIcon('question-circle', '常见问题', accountLink('customer-qa')),
  withIcon('pinglun', '在线客服', accountLink('customer-service')),
  withIcon('pingtailijian', '优惠码', accountLink('code')),
  withIcon('a-live2x', '直播广场', JSON.stringify({ key: 'liveRoomList' })),
]

/**
 * The second floor counts from 101 to keep ids unique across both: the first has 1 to 16, the
 * second 101 to 110. They would clash only if the first floor grew past 100 entries.
 */
const floors = (): MenuFloor[] => [
  {
    id: 1,
    floorName: '我的服务',
    layout: fourColumns,
    menuList: entries().map((entry, index) => ({ ...entry, id: index + 1 })),
  },
  {
    id: 2,
    floorName: '更多服务',
    layout: fourColumns,
    menuList: moreEntries().map((entry, index) => ({ ...entry, id: index + 101 })),
  },
]

/** Empty, so that the app's default style applies. */
const style: CenterStyle = {}

/**
 * The style travels as a JSON string inside the answer, not as an object, so it is stringified
 * here.
 */
export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/center_floor/list': (): Answer<typeof getFloorList> => floors(),

  'GET /pym-marketing/api/transform/center/floor/style/config/detail': (): Answer<
    typeof getStyleConfig
  > => ({
    styleJson: JSON.stringify(style),
  }),
}
