/*
 * Describes the showcase feature to the panel: a section that sets the freezing-price layout, and
 * links that open each page in a particular case. The list does not depend on the world, and the
 * video links take their activity id from `videoSale`.
 */
import type { Feature } from '../../panel/feature.ts'
import { picture } from '../../pictures.ts'
import { freezingSection } from './freezing-price.ts'
import { videoSale } from './sales.ts'

export const feature: Feature = {
  title: '橱窗',
  sections: { 'freezing-price': freezingSection },
  // `idx` counts from 0 in the sale's `goodsIds`, so 2 is the third one, 1301, and 4 the last,
  // 1402. Titles and URLs are encoded because the `&` in 香氛&居家 would otherwise end the parameter.
  pages: () => [
    {
      title: '热门活动',
      route: '/sp-marketing/hot-active/hotindex',
      links: [{ label: '活动列表' }],
    },
    {
      title: '冰点价',
      route: '/sp-marketing/product/freezing-price',
      links: [{ label: '活动页', note: '每行的件数可在面板里切换' }],
    },
    {
      title: '商品视频',
      route: '/sp-marketing/goods/video',
      links: [
        { label: '从商品进入', query: 'id=1339' },
        { label: '分享的第三件商品', query: `activityId=${videoSale.id}&idx=2` },
        { label: '没有视频、尚未开售的商品', query: `activityId=${videoSale.id}&idx=4` },
      ],
    },
    {
      title: '视频预览',
      route: '/sp-marketing/previewVideo/preview-video',
      links: [
        { label: '商品视频', query: `url=${encodeURIComponent(picture('video/watch-rose.mp4'))}` },
      ],
    },
    {
      title: '搭配推荐',
      route: '/sp-marketing/recommend/product-officer',
      links: [
        { label: '多页商品', query: 'goodsId=1001', as: 6022 },
        {
          label: '没有搭配的商品',
          query: `goodsId=1401&title=${encodeURIComponent('香氛&居家')}`,
          as: 6022,
        },
      ],
    },
  ],
}
