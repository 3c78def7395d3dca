/*
 * Adds the collection topics to the sandbox panel: a section where pending records are passed or
 * rejected, and links that open the pages in chosen states. The section's buttons submit to the
 * call of the same name below, which changes the stored record, so the user's pages show the new
 * state on their next request.
 */
import { CHECK_STATE } from '@/service/collect/codes'
import { html } from '../../html.ts'
import type { Feature, Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import type { World } from '../../world.ts'
import { liveEntries, REPLIES, topicOf } from './book.ts'

/**
 * Both the list and the call use this, so only what can be listed can be reviewed.
 */
const pendingEntries = (world: World) =>
  liveEntries(world).filter(({ state }) => state === CHECK_STATE.PENDING)

const reviewSection: Section = {
  title: '信息收集审核',

  show(world) {
    // Each record gets its own form. The hidden field tells which record is meant, and the pressed
    // button supplies the state.
    const rows = pendingEntries(world).map(
      (entry) =>
        html`<li>
          <p>${topicOf(entry).title}<small>${entry.uid}：${entry.answers[0]}</small></p>
          <form action="/sandbox/review-collect-record">
            <input type="hidden" name="recordId" value="${entry.recordId}" />
            <button name="state" value="${CHECK_STATE.PASSED}">通过</button>
            <button name="state" value="${CHECK_STATE.REJECTED}">不通过</button>
          </form>
        </li>`,
    )
    // The text stands in for the list when nothing is pending.
    return showList(rows, '待审核的记录会出现在这里')
  },

  calls: {
    'review-collect-record'(world, fields) {
      // Form values are turned into numbers before they are compared and stored, because states
      // and ids are numbers in the records.
      const state = Number(fields.state)
      const entry = pendingEntries(world).find((one) => one.recordId === Number(fields.recordId))
      // Changes the stored record itself. A record that has been reviewed or withdrawn in the
      // meantime is no longer found, so a second click from an outdated page does nothing. State
      // and reply are set together to keep them in agreement.
      if (entry) Object.assign(entry, { state, reply: REPLIES[state] })
    },
  },
}

export const feature: Feature = {
  title: '信息收集',
  sections: { 'collect-review': reviewSection },
  // The labels hold for the sample data: ids are those of its topics and records, and `as` is the
  // uid whose view shows the described state. Reviewing, enrolling or moving the clock can make a
  // label untrue, and reordering the samples breaks the links.
  pages: () => [
    {
      title: '专题活动',
      route: '/sp-marketing/collect/list',
      links: [{ label: '进行中和已结束', as: 6022 }],
    },
    {
      title: '活动详情',
      route: '/sp-marketing/collect/detail',
      links: [
        { label: '可以提交', query: 'id=1', as: 6021 },
        { label: '次数已用完', query: 'id=1', as: 6022 },
        { label: '已提交，可修改', query: 'id=2', as: 6022 },
        { label: '预热中', query: 'id=4', as: 6022 },
        { label: '已截止', query: 'id=5', as: 6022 },
        { label: '没有权限', query: 'id=6', as: 6022 },
      ],
    },
    {
      title: '提交信息',
      route: '/sp-marketing/collect/submit',
      links: [
        { label: '六种题型', query: 'id=1', as: 6021 },
        { label: '修改记录', query: 'recordId=4', as: 6022 },
      ],
    },
    {
      title: '我的记录',
      route: '/sp-marketing/collect/my',
      links: [
        { label: '各种状态', as: 6022 },
        { label: '没有记录', as: 6024 },
      ],
    },
    {
      title: '审核详情',
      route: '/sp-marketing/collect/review',
      links: [
        { label: '正在开抢', query: 'recordId=1', as: 6022, note: '只剩一个名额' },
        { label: '抢同一个名额', query: 'recordId=2', as: 6023, note: '后点的一方报名失败' },
        { label: '报名成功', query: 'recordId=3', as: 6020 },
        { label: '即将开抢，可编辑', query: 'recordId=4', as: 6022 },
        { label: '待审核，可撤回', query: 'recordId=5', as: 6022 },
        { label: '未通过', query: 'recordId=6', as: 6022 },
        { label: '名额已抢光', query: 'recordId=7', as: 6022 },
      ],
    },
  ],
}
