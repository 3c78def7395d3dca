/*
 * Answers the calls that fill the search page before a search is run. The hot words, their title
 * and the switch for AI search are constants, whatever the call says. Only the suggestions depend
 * on the world and the time, and `suggest` works them out.
 */
import type {
  getAiSearchConfig,
  getSearchKey,
  getSearchTopList,
  searchKeyTitle,
} from '@/service/product'
import { SEARCH_TYPE } from '@/service/product/codes'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { topicLink } from '../../links.ts'
import { picture } from '../../pictures.ts'
import { suggest } from './suggestions.ts'

/**
 * The keyword is trimmed first because `suggest` builds new search words from it, which would
 * otherwise keep the stray spaces.
 */
export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/home/search/keys': (): Answer<typeof getSearchKey> => [
    { searchKey: '牛皮包', searchStyle: 1 },
    {
      searchKey: '春日轻装出发',
      searchType: SEARCH_TYPE.LINK,
      jump: topicLink('trip'),
      showSearchIcon: 1,
      searchIcon: picture('goods/hat-straw.webp'),
    },
    ...['唇膏', '精华液', '保温杯', '蜡烛', '发圈', '平底鞋'].map((searchKey) => ({ searchKey })),
  ],

  'GET /pym-marketing/api/transform/home/search/keys/v2': (): Answer<typeof searchKeyTitle> => ({
    hotWordsTitle: '大家都在搜',
  }),

  'POST /pym-marketing/api/transform/home/search_top': ({
    world,
    now,
    fields,
  }: Call<{ keyword: string }>): Answer<typeof getSearchTopList> =>
    suggest(world, fields.keyword.trim(), now),

  'POST /pym-agent/api/auth/ai/product/search/info': (): Answer<typeof getAiSearchConfig> => ({
    enableAiSearch: 0,
  }),
}
