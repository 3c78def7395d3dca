/*
 * Answers the calls about sending parcels abroad: which channels serve which country, what each
 * channel's rules say, and which contact phone the user left. Countries, rules and texts are
 * constants built on the channel list; only the contact phones live in the world and change.
 * Channels are found by code in the detail call and by rule id in the rule call, and both refuse
 * an unknown one.
 */
import type {
  editOverseaContact,
  getCommonRuleOrder,
  getOerseaAreaList,
  getOerseaDetail,
  getOerseaList,
  getOerseaRuleDetail,
  OverseaArea,
  OverseaChannel,
} from '@/service/address'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { settings } from '../../settings.ts'
import { table } from '../../world.ts'
import { channels, findChannel } from './channels.ts'
import type { Channel } from './channels.ts'

/** The contact phones by uid. */
const contacts = table('overseaContacts', (): Record<number, string> => ({ 6023: '+65-80000023' }))

/**
 * Split by position: first is YUANFAN alone and second is everything after it. Reordering the
 * channels changes which countries each one serves.
 */
const [both, first, second] = [channels, channels.slice(0, 1), channels.slice(1)]

/**
 * Must stay sorted by letter and keep its order, because ids come from the position and the
 * answer's letters appear in the order they are first met.
 */
const regions: [letter: string, name: string, channels: Channel[]][] = [
  ['A', '爱尔兰', second],
  ['A', '澳大利亚', both],
  ['D', '德国', second],
  ['F', '法国', second],
  ['H', '韩国', first],
  ['J', '加拿大', both],
  ['M', '马来西亚', first],
  ['M', '美国', both],
  ['R', '日本', first],
  ['T', '泰国', first],
  ['X', '新加坡', both],
  ['X', '新西兰', second],
  ['Y', '意大利', second],
  ['Y', '英国', both],
]

const namesOf = ({ code, name }: Channel): OverseaChannel => ({
  overseaPackageChannel: code,
  overseaPackageChannelName: name,
})

/**
 * Texts go into the markup unescaped, so they must be plain text or valid HTML.
 */
const paragraphs = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('')

const commonRule = {
  overseaTitle: '海外集运下单须知',
  overseaContents: paragraphs(
    '1. 商品先发往您选择的集运仓，再由集运仓转寄海外。',
    '2. 国际运费和关税由集运仓另行收取，不含在订单金额中。',
    '3. 包裹从集运仓发出后，不再支持无理由退换。',
  ),
}

/**
 * By channel code. A channel without an entry, such as HAIOU, has no order rule of its own.
 */
const orderRules: Record<string, typeof commonRule> = {
  YUANFAN: {
    overseaTitle: '远帆集运下单须知',
    overseaContents: paragraphs(
      '1. 包裹入仓后免费保管 60 天，可与其他包裹合箱。',
      '2. 液体和带电商品走特货专线，时效约 10 至 15 天。',
    ),
  },
}

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/auth/goods/oversea_package/area/list'(): Answer<
    typeof getOerseaAreaList
  > {
    const areaMap: Record<string, OverseaArea[]> = {}
    // The index runs over the whole list, so ids stay unique across letters: 爱尔兰 gets 1 and 澳大利亚
    // 2, both under A, and 德国 gets 3 under D.
    for (const [index, [letter, overseaArea, served]] of regions.entries()) {
      const area = { id: index + 1, overseaArea, overseaChannelList: served.map(namesOf) }
      ;(areaMap[letter] ??= []).push(area)
    }
    return { areaMap }
  },

  'POST /pym-marketing/api/auth/goods/oversea_package_channel/list': (): Answer<
    typeof getOerseaList
  > => channels.map(namesOf),

  'POST /pym-marketing/api/auth/goods/oversea_package_channel/detail'({
    world,
    account,
    fields,
  }: Call): Answer<typeof getOerseaDetail> {
    const channel = findChannel(fields.overseaPackageChannel)
    if (!channel) throw new Refusal('该集运仓已停用')
    // A user who never saved a phone gets an empty string, and the order rule is undefined for a
    // channel without one.
    return {
      ...namesOf(channel),
      overseaPackageChannelAddressId: channel.warehouse.addressId,
      overseaContactPhone: contacts(world)[account.uid] ?? '',
      overseaRuleId: channel.ruleId,
      overseaTitle: `${channel.name}服务规则`,
      overseaOrderRule: orderRules[channel.code],
    }
  },

  'GET /pym-marketing/api/auth/goods/oversea_package_channel/rule_order': (): Answer<
    typeof getCommonRuleOrder
  > => commonRule,

  'POST /pym-marketing/api/auth/goods/oversea_package_channel/rule_detail'({
    fields,
    origin,
  }: Call): Answer<typeof getOerseaRuleDetail> {
    // The id arrives as a form field, so it is converted before the strict comparison.
    const channel = channels.find(({ ruleId }) => ruleId === Number(fields.ruleId))
    if (!channel) throw new Refusal('规则不存在')
    // The jump link resolves the site setting against the request's origin, so a relative setting
    // works as well as an absolute one. Its path must match the one under which the warehouse page
    // is registered.
    return {
      overseaTitle: `${channel.name}服务规则`,
      overseaContents: paragraphs(
        `包裹到达${channel.name}后，仓库会在 24 小时内称重、验货并通知您。`,
        '请在集运仓填写海外收货地址并支付国际运费，付款后 48 小时内出库。',
      ),
      overseaImages: picture('consolidation-steps.svg'),
      overseaJumpUrl: new URL(`${settings.VITE_WEB_SITE}/warehouse/${channel.code}`, origin).href,
      overseaJumpDesc: '前往集运仓',
    }
  },

  'POST /pym-marketing/api/auth/goods/oversea_package_channel/edit_contacts'({
    world,
    account,
    fields: { overseaContactPhone = '' },
  }: Call): Answer<typeof editOverseaContact> {
    // Takes 5 to 25 digits or the signs +, #, * and -, so +65-80000023 passes with its 12
    // characters. A missing field defaults to an empty string and is refused too.
    if (!/^[\d+#*-]{5,25}$/.test(overseaContactPhone)) throw new Refusal('请输入正确的手机号')
    contacts(world)[account.uid] = overseaContactPhone
  },
}
