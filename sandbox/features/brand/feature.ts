/*
 * Lists the panel links for the brand material and video channel pages. Each link picks a state
 * that the sample data of this feature sets up, so the ids in the queries must match the
 * activities, columns and download records there. Most links open as user 6022, whose uid begins
 * the keys of the sample download records.
 */
import type { Feature } from '../../panel/feature.ts'
import { picture } from '../../pictures.ts'
import { traits } from '../catalogue/traits.ts'
import { activities } from './activities.ts'

/**
 * Links to a column of activity 1. The picture's address is encoded so that its own special
 * characters can't break the query.
 */
const downloads = (columnId: number, isDown = 0) =>
  `faceToFaceId=1&columnId=${columnId}&isDown=${isDown}&backImage=${encodeURIComponent(picture(activities[0]!.cover))}`

/**
 * Built once when the module loads, and shared by both product links.
 */
const article = `goodsArticleUrl=${encodeURIComponent(traits.channels!.goodsArticleUrl!)}`

export const feature: Feature = {
  title: '品牌素材与视频号',
  // The download links depend on the records: column 12 has a status for each file, column 13 for
  // one of four, and column 15 has none.
  pages: () => [
    {
      title: '活动专区',
      route: '/sp-marketing/activity-zone/index',
      links: [
        { label: '全部活动', as: 6022 },
        { label: '节日企划', query: 'currentTab=2', as: 6022 },
        { label: '还没有活动的分组', query: 'currentTab=5', as: 6022 },
      ],
    },
    {
      title: '品牌面对面',
      route: '/sp-marketing/brand/index',
      links: [
        { label: '五个栏目', query: 'id=1', as: 6022, note: '“春季画册”里有一张图已失效' },
        { label: '一个栏目', query: 'id=4', as: 6022 },
      ],
    },
    {
      title: '下载列表',
      route: '/sp-marketing/brand/downloadlist',
      links: [
        { label: '已完成，一张失败', query: downloads(12), as: 6022 },
        { label: '上次没下完', query: downloads(13), as: 6022 },
        { label: '没有记录', query: downloads(15), as: 6022 },
        { label: '开始下载', query: downloads(14, 1), as: 6022, note: '会保存三个文件' },
      ],
    },
    {
      title: '发布到视频号',
      route: '/sp-marketing/wx-channels/post',
      links: [
        { label: '有视频的商品', query: `productId=1301&${article}`, as: 6022 },
        { label: '只有图片的商品', query: `productId=1302&${article}`, as: 6022 },
      ],
    },
    {
      title: '生成带货链接',
      route: '/sp-marketing/wx-channels/post-index',
      links: [{ label: '商城链接' }],
    },
  ],
}
