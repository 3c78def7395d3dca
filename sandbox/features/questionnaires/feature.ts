/*
 * Adds the questionnaires to the panel: a section that fixes the outcome of the next draw, and
 * links that open the pages as a given user. The section writes to the table nextDraw, which the
 * lottery endpoint reads and then clears, so a choice holds for one draw.
 */
import { html } from '../../html.ts'
import type { Feature, Section } from '../../panel/feature.ts'
import { nextDraw } from './book.ts'

const drawSection: Section = {
  title: '问卷抽奖',

  show(world) {
    // wins has three states: true, false, and undefined for a draw left to chance.
    const { wins } = nextDraw(world)
    const fixed = wins ? '中奖' : '不中奖'
    return html`
      <p class="hint">下一次：${wins === undefined ? '随机' : fixed}</p>
      <form action="/sandbox/fix-questionnaire-draw">
        <button name="wins" value="1">中奖</button>
        <button name="wins" value="">不中奖</button>
      </form>
    `
  },

  calls: {
    'fix-questionnaire-draw'(world, { wins }) {
      // Either button leaves a boolean here, never undefined, so a fixed loss stays distinct from
      // chance.
      nextDraw(world).wins = Boolean(wins)
    },
  },
}

export const feature: Feature = {
  title: '问卷与投票',
  sections: { 'questionnaire-draw': drawSection },
  // User 6023 has sample submissions to surveys 1, 2 and 3, so the pages with answers open as that
  // user; 6022 starts without any.
  pages: () => [
    {
      title: '问卷',
      route: '/sp-user/user/questionnaire',
      links: [
        { label: '六种题型', query: 'id=1', as: 6022 },
        { label: '投票后抽奖', query: 'id=2', as: 6022 },
        { label: '只能投一次，扫码进入', query: 'scene=id%3D3', as: 6022 },
        { label: '未开始', query: 'id=4', as: 6022 },
        { label: '我的回答', query: 'id=1&result=1', as: 6023 },
        { label: '重新投票', query: 'id=2&result=2', as: 6023 },
      ],
    },
    {
      title: '问卷结果',
      route: '/sp-user/user/questionresult',
      links: [
        { label: '平台赠送', query: 'quesId=1', as: 6023 },
        { label: '票数和抽奖', query: 'quesId=2', as: 6023 },
        { label: '不能重新投票', query: 'quesId=3', as: 6023 },
        { label: '已结束', query: 'quesId=5', as: 6022 },
      ],
    },
  ],
}
