/*
 * Holds the fixed list of overseas forwarding channels, each tying a code and a rule id to a
 * warehouse address. The list order matters, since other modules slice it by position.
 */
import type { Entry } from './samples.ts'

export interface Channel {
  code: string
  name: string
  ruleId: number
  /**
   * The omitted name and default flag are filled in when the warehouse is turned into an address.
   */
  warehouse: Omit<Entry, 'uid' | 'name' | 'isDefault'>
}

/** The consolidation warehouses, which forward parcels abroad. */
export const channels: Channel[] = [
  {
    code: 'YUANFAN',
    name: '远帆集运深圳仓',
    ruleId: 1,
    warehouse: {
      addressId: 901,
      cellphone: '10000000901',
      regionId: 440306,
      address: '福海街道远帆物流园 3 号仓',
    },
  },
  {
    code: 'HAIOU',
    name: '海鸥集运广州仓',
    ruleId: 2,
    warehouse: {
      addressId: 902,
      cellphone: '10000000902',
      regionId: 440111,
      address: '太和镇海鸥仓储中心 B 区',
    },
  },
]

/**
 * A missing or unknown code yields undefined, so callers must handle that case.
 */
export const findChannel = (code?: string) => channels.find((channel) => channel.code === code)
