/*
 * Adds check-in to the sandbox's panel: a section for judging the newest notes, and links to the
 * client's pages in many states. The section's buttons post a note's id and a verdict, which the
 * call writes into the shared check-ins. The notes endpoint reads the same records, so a verdict
 * shows on the next request.
 */
import { html } from '../../html.ts'
import type { Feature, Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { personOf } from '../account/neighbours.ts'
import { checkIns } from './book.ts'
import { hasNote } from './notes.ts'

const NEWEST_COUNT = 3

const notesSection: Section = {
  title: '打卡笔记',

  show(world) {
    // Filtering first keeps deleted notes from using up one of the three places. The list is
    // oldest first, so its tail reversed puts the newest on top.
    const notes = checkIns(world).filter(hasNote).slice(-NEWEST_COUNT).reverse()
    const rows = notes.map((note) => {
      const state = note.reason ? '不通过' : note.isTop ? '优秀' : '正常'
      return html`<li>
        <p>${personOf(world, note.uid).userName}：${note.values[0] ?? ''}<small>${state}</small></p>
        <form action="/sandbox/review-check-in-note">
          <input type="hidden" name="id" value="${note.id}" />
          <button name="verdict" value="top">设为优秀</button>
          <button name="verdict" value="reject">不通过</button>
        </form>
      </li>`
    })
    return showList(rows, '最新的打卡笔记会出现在这里')
  },

  calls: {
    'review-check-in-note'(world, { id, verdict }) {
      // Deleting only flags a note, so an id from a form drawn earlier still finds its record.
      const note = checkIns(world).find((one) => one.id === Number(id))!
      // Both fields are set for either verdict, so that a note isn't left both top and rejected.
      note.isTop = verdict === 'top'
      note.reason = note.isTop ? undefined : '内容与主题无关'
    },
  },
}

export const feature: Feature = {
  title: '打卡',
  sections: { 'check-in-notes': notesSection },
  // The accounts are chosen to fit the labels: 6022 has eight past days in campaign 1, and 6023 is
  // on campaign 6's list.
  pages: () => [
    {
      title: '打卡活动',
      route: '/sp-marketing/check-in/index',
      links: [
        { label: '图文打卡，有海报', query: 'id=1', as: 6022, note: '今天打卡得一次抽奖机会' },
        { label: '扫海报进入', query: 'scene=aid%3D1%2Cuid%3D6022', as: 6021 },
        { label: '有打卡条件', query: 'id=2', as: 6024 },
        { label: '一键打卡，有海报', query: 'id=3', as: 6023 },
        { label: '只在 6 点到 9 点', query: 'id=4', as: 6022 },
        { label: '限等级：一键打卡', query: 'id=5', as: 6022 },
        { label: '限等级：不在范围内', query: 'id=5', as: 6021 },
        { label: '限受邀用户', query: 'id=6', as: 6023 },
        { label: '先完成条件，明天开始', query: 'id=7', as: 6022 },
        { label: '未开始，可预约', query: 'id=8', as: 6022 },
        { label: '预约已满', query: 'id=9', as: 6022 },
        { label: '已结束', query: 'id=10', as: 6022 },
      ],
    },
    {
      title: '提交打卡',
      route: '/sp-marketing/check-in/submit',
      links: [
        { label: '文字和图片', query: 'id=1', as: 6022 },
        { label: '三个条件和视频', query: 'id=2', as: 6024 },
        { label: '浏览直播广场', query: 'id=11', as: 6022 },
      ],
    },
    {
      title: '打卡日历',
      route: '/sp-marketing/check-in/calendar',
      links: [
        { label: '打过八天', query: 'id=1', as: 6022 },
        { label: '已结束', query: 'id=10', as: 6022 },
      ],
    },
    {
      title: '打卡福利',
      route: '/sp-marketing/check-in/rewards',
      links: [{ label: '已获得两个', query: 'id=1', as: 6022 }],
    },
  ],
}
