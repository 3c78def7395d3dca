/*
 * Describes the panel's part for writing posts: the review section and links that open the pages
 * as particular users. The links rely on the sample posts, so their ids, owners and states have to
 * stay in step with `samples.ts`.
 */
import type { Feature } from '../../panel/feature.ts'
import { reviewSection } from './review.ts'
import { DRAFTER_UID, WRITER_UID } from './samples.ts'

export const feature: Feature = {
  title: '发布素材',
  sections: { 'post-review': reviewSection },
  // Post 901 is a picture post and 904 a video draft, both owned by the writer, which the edit
  // links need. The writer starts with two drafts, 903 and 904; the drafter has twelve.
  pages: () => [
    {
      title: '个人中心',
      route: '/sp-user/circle/usercenter',
      links: [
        { label: '我的收藏', as: 6022 },
        { label: '我的素材：各种审核状态', query: 'tabIndex=2', as: WRITER_UID },
        { label: '草稿箱', query: 'tabIndex=3', as: WRITER_UID },
      ],
    },
    {
      title: '发布',
      route: '/sp-user/circle/releaseplanting',
      links: [
        { label: '图文', query: 'utype=2&gotype=1&columnId=11', as: WRITER_UID },
        { label: '视频', query: 'utype=3&gotype=1&compress=1&columnId=11', as: WRITER_UID },
        { label: '编辑图文', query: 'id=901&utype=2&gotype=1', as: WRITER_UID },
        { label: '编辑视频草稿', query: 'id=904&utype=3&gotype=1', as: WRITER_UID },
      ],
    },
    {
      title: '草稿箱',
      route: '/sp-user/circle/revoke',
      links: [
        { label: '两篇草稿', as: WRITER_UID },
        { label: '两页草稿', as: DRAFTER_UID },
        { label: '没有草稿', as: 6024 },
      ],
    },
    {
      title: '保存图片',
      route: '/sp-user/circle/save-circleimg',
      links: [
        { label: '正文里有三张图', query: 'id=4', as: WRITER_UID },
        { label: '正文里没有图，存帖子的图', query: 'id=1', as: WRITER_UID },
      ],
    },
  ],
}
