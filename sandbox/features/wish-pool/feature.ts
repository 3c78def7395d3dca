import { html } from '../../html.ts'
import type { Feature, Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { showTime } from '../../panel/time.ts'
import { findCategory } from '../catalogue/categories.ts'
import { sentWishes } from './wish-pool.ts'

const categoryPath = (...ids: number[]) =>
  ids.flatMap((id) => findCategory(id)?.name ?? []).join(' / ')

const wishSection: Section = {
  title: '许愿池',

  show: (world) =>
    showList(
      sentWishes(world).map(
        ({ userName, sentAt, level1, level2, level3, name, description, reason, imgList }) => html`
          <li>
            <small
              >${userName} · ${categoryPath(level1, level2, level3)} · ${showTime(sentAt)}</small
            >
            ${[name, description, reason].filter(Boolean).join(' · ')}
            ${(JSON.parse(imgList) as string[]).map(
              (address) => html`<img src="${address}?imageView2/1/w/88/h/88" alt="" />`,
            )}
          </li>
        `,
      ),
      '用户许下的心愿会出现在这里。',
    ),
}

const note = '第一次打开时有指引'

export const feature: Feature = {
  title: '许愿池',
  sections: { wishes: wishSection },
  pages: () => [
    {
      title: '许愿池',
      route: '/sp-marketing/product/wish-list',
      links: [{ label: '分类与商品', note }],
    },
    {
      title: '许愿池上传',
      route: '/sp-marketing/product/upload-wishshop',
      links: [{ label: '许一个愿', as: 6021, note }],
    },
  ],
}
