/*
 * Lists the community pages with ready-made links for the panel, each link opening a page in one
 * particular state. A link combines a route, a query and the user to open it as. The states come
 * from the sample data: posts 5 and 24, for example, are the ones closed to comments and
 * downloads.
 */
import type { Feature } from '../../panel/feature.ts'

/**
 * Most links use this user because the samples give them a search history, collected posts and a
 * like. The search page without history needs 6024, who has no entry there.
 */
const as = 6022

export const feature: Feature = {
  title: '朋友们的圈',
  // Ids in the queries have to match the samples, except 9999, which must stay unused to show a
  // deleted post. Values that themselves contain signs such as "=" are written percent-encoded.
  pages: () => [
    {
      title: '朋友们的圈',
      route: '/sp-user/circle/index',
      links: [
        { label: '栏目', as },
        { label: '直达一个栏目', query: 'id=21', as },
        { label: '从分享进入', query: 'fromUid=6021', as, note: '小满的分享任务加一次' },
      ],
    },
    {
      title: '素材专栏',
      route: '/sp-user/circle/second-index',
      links: [
        { label: '横幅、导航与分类', query: 'columnId=11&type=1', as },
        { label: '只有导航', query: 'columnId=13&type=1', as },
        { label: '没有横幅和导航', query: 'columnId=32&type=1', as },
        { label: '没有分类', query: 'columnId=42&type=1', as },
        { label: '未指定栏目', as },
      ],
    },
    {
      title: '栏目导航',
      route: '/sp-user/circle/nav-column',
      links: [{ label: '开箱实拍', query: 'id=111&columnId=11', as }],
    },
    {
      title: '素材详情',
      route: '/sp-user/circle/detail',
      links: [
        { label: '多图、商品与长评论', query: 'id=1', as: 6021 },
        { label: '正文里带图', query: 'id=4', as },
        { label: '单图，没有商品，不能评论和下载', query: 'id=5', as },
        { label: '竖屏视频', query: 'id=65', as },
        { label: '方形视频', query: 'id=2', as },
        { label: '不能下载、不能评论的视频', query: 'id=24', as },
        { label: '小程序码进入', query: 'scene=cid%3D3', as },
        { label: '已删除', query: 'id=9999', as },
      ],
    },
    {
      title: '视频素材浮层',
      route: '/sp-user/circle/app-video-control',
      links: [
        { label: '直接打开', query: 'data=%7B%22id%22%3A65%7D', as, note: '会连同详情页一起打开' },
      ],
    },
    {
      title: '素材搜索',
      route: '/sp-user/circle/search',
      links: [
        { label: '历史与热门话题', as },
        { label: '没有历史', as: 6024 },
        {
          label: '一件商品的素材',
          query: 'dtype=1&productId=1001&ptitle=新月手拎牛皮包&proType=1',
          as,
        },
      ],
    },
    {
      title: '话题',
      route: '/sp-user/circle/topic',
      links: [
        { label: '有分类', query: 'id=1', as },
        { label: '没有分类', query: 'id=6', as },
      ],
    },
    {
      title: '商品素材',
      route: '/sp-user/circle/material',
      links: [
        { label: '有素材', query: 'id=1001&materialId=1', as },
        { label: '没有素材', query: 'id=1003', as },
      ],
    },
  ],
}
