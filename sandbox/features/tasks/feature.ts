import { html } from '../../html.ts'
import type { Feature, Section } from '../../panel/feature.ts'
import { accounts } from '../account/accounts.ts'
import { TASKS } from './catalogue.ts'
import { advanceTasks } from './progress.ts'

const tasksSection: Section = {
  title: '任务',

  show: (world) => html`
    <p class="hint">替用户完成一次，例如朋友打开了分享的专题。</p>
    <form action="/sandbox/advance-task">
      <select name="uid" aria-label="用户">
        ${accounts(world).map(({ uid, userName }) => html`<option value="${uid}">${userName}</option>`)}
      </select>
      <select name="taskId" aria-label="任务">
        ${TASKS.map(({ id, name }) => html`<option value="${id}">${name}</option>`)}
      </select>
      <button>完成一次</button>
    </form>
  `,

  calls: {
    'advance-task': (world, { uid, taskId }) =>
      advanceTasks(world, Number(uid), ({ id }) => id === Number(taskId)),
  },
}

const link = (label: string, query: string) => ({ label, query, as: 6022 })

export const feature: Feature = {
  title: '任务',
  sections: { tasks: tasksSection },
  pages: () => [
    {
      title: '任务中心',
      route: '/sp-marketing/task/taskindex',
      links: [
        link('待开始', 'activeTab=0'),
        link('未完成，积分首页的任务', 'activeTab=1&showPosition=2'),
        link('已完成', 'activeTab=2'),
        link('已过期', 'activeTab=3'),
      ],
    },
    {
      title: '任务详情',
      route: '/sp-marketing/task/taskdetail',
      links: [
        link('积分，长说明', 'taskId=2'),
        link('优惠券，过半', 'taskId=5'),
        link('礼品，刚开始', 'taskId=6'),
        link('完成且已过期', 'taskId=12'),
      ],
    },
  ],
}
