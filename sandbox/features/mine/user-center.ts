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

type Entry = Omit<MenuEntry, 'id'>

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

const agreementLink = (key: string) => pageLink(`/pages/richText/agreement?key=${key}`)
const accountLink = (page: string) => pageLink(`/sp-user/user/${page}`)

const floor = (id: number, floorName: string, layout: number, entries: Entry[]): MenuFloor => ({
  id,
  floorName,
  layout,
  menuList: entries.map((entry, index) => ({ ...entry, id: 100 * id + index })),
})

const floors = (): MenuFloor[] => [
  floor(1, '我的服务', 0, [
    withIcon('a-anquanyanzheng2x', '账号安全', accountLink('safe')),
    withIcon('a-lianxikefu2x', '联系客服', customerServiceLink()),
    withIcon('a-tousujianyi2x', '投诉建议', accountLink('feedback')),
    withIcon('a-zhanghaoshezhi2x', '账号设置', accountLink('setting')),
  ]),
  floor(2, '买得更好', 1, [
    withIcon('sousuo', '搜索好物', pageLink('/sp-order/product/search')),
    withIcon('a-goumaishangpinicon3x', '分享我买过的', pageLink('/sp-marketing/share-cart/order')),
    withIcon('a-jifen2x', '积分怎么用', agreementLink('points_rule')),
  ]),
  floor(3, '逛专题', 2, [
    withPicture('suitcase-rolling', '轻装出发', topicLink('trip')),
    withPicture('sparkle', '好气色', topicLink('beauty')),
    withPicture('coffee', '慢生活', topicLink('home')),
    withPicture('gift', '会员礼遇', topicLink('member')),
  ]),
  floor(4, '了解规则', 3, [
    withIcon('a-daifahuo2x', '上门取件', agreementLink('QOV-SMQJ')),
    withIcon('a-wodeqianbao2x', '免密支付', agreementLink('QOV-NOPWD')),
    withIcon('a-wuliu2x', '跨境购买', agreementLink('QOV_kjxy')),
    withIcon('a-shouhoufuwu2x', '退换货', agreementLink('QOV-SHTL')),
    withIcon('shenfen', '注销账号', agreementLink('qov-cancellation')),
  ]),
  floor(5, '关于 QOV', 4, [
    withPicture('file-text', '用户协议', agreementLink('QOV_login')),
    withPicture('headset', '关于我们', accountLink('about')),
  ]),
]

/** Empty, so that the app's default style applies. */
const style: CenterStyle = {}

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/center_floor/list': (): Answer<typeof getFloorList> => floors(),

  'GET /pym-marketing/api/transform/center/floor/style/config/detail': (): Answer<
    typeof getStyleConfig
  > => ({
    styleJson: JSON.stringify(style),
  }),
}
