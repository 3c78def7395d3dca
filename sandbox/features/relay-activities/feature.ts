/*
 * Lists the relay page in the panel. Its links pick a relay by `jielongId` and, where `as` is set,
 * an account, which together show the states before, during and after a relay.
 */
import type { Feature } from '../../panel/feature.ts'

export const feature: Feature = {
  title: '全民接龙',
  pages: () => [
    {
      title: '全民接龙',
      route: '/sp-user/user/jielongActive',
      links: [
        { label: '可以燃放，还差一次点亮下一档', query: 'jielongId=1', as: 6022 },
        { label: '还没有购买', query: 'jielongId=1', as: 6024 },
        {
          label: '奖励升级，自带配色与背景',
          query: 'jielongId=2',
          as: 6022,
          note: '取消鞋履订单后，灯笼失效',
        },
        { label: '未开始，只有一档', query: 'jielongId=3' },
        { label: '已结束，已自动燃放', query: 'jielongId=4', as: 6022 },
        { label: '已结束，未参与', query: 'jielongId=4', as: 6024 },
      ],
    },
  ],
}
