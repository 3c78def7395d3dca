import type {
  CenterStyle,
  getFloorList,
  getStyleConfig,
  MenuEntry,
  MenuFloor,
} from '@/service/user/user'
import { customerServiceLink, pageLink, topicLink } from '../../links.ts'
import { picture } from '../../pictures.ts'
import type { Answer, Endpoints } from '../../gateway/call.ts'

type Entry = Omit<MenuEntry, 'id'>

const withGlyph = (icon: string, menuName: string, jump: string): Entry => ({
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
    withGlyph('a-anquanyanzheng2x', '账号安全', accountLink('safe')),
    withGlyph('a-lianxikefu2x', '联系客服', customerServiceLink()),
    withGlyph('a-tousujianyi2x', '投诉建议', accountLink('feedback')),
    withGlyph('a-zhanghaoshezhi2x', '账号设置', accountLink('setting')),
  ]),
  floor(2, '买得更好', 1, [
    withGlyph('sousuo', '搜索好物', pageLink('/sp-order/product/search')),
    withGlyph('a-goumaishangpinicon3x', '分享我买过的', pageLink('/sp-marketing/share-cart/order')),
    withGlyph('a-jifen2x', '积分怎么用', agreementLink('points_rule')),
  ]),
  floor(3, '逛专题', 2, [
    withPicture('suitcase-rolling', '轻装出发', topicLink('trip')),
    withPicture('sparkle', '好气色', topicLink('beauty')),
    withPicture('coffee', '慢生活', topicLink('home')),
    withPicture('gift', '会员礼遇', topicLink('member')),
  ]),
  floor(4, '了解规则', 3, [
    withGlyph('a-daifahuo2x', '上门取件', agreementLink('QOV-SMQJ')),
    withGlyph('a-wodeqianbao2x', '免密支付', agreementLink('QOV-NOPWD')),
    withGlyph('a-wuliu2x', '跨境购买', agreementLink('QOV_kjxy')),
    withGlyph('a-shouhoufuwu2x', '退换货', agreementLink('QOV-SHTL')),
    withGlyph('shenfen', '注销账号', agreementLink('qov-cancellation')),
  ]),
  floor(5, '关于 QOV', 4, [
    withPicture('file-text', '用户协议', agreementLink('QOV_login')),
    withPicture('headset', '关于我们', accountLink('about')),
  ]),
]

/** The shop leaves the look to the app. */
const style: CenterStyle = {}

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/center_floor/list': (): Answer<typeof getFloorList> => floors(),

  'GET /pym-marketing/api/transform/center/floor/style/config/detail': (): Answer<
    typeof getStyleConfig
  > => ({
    styleJson: JSON.stringify(style),
  }),
}
