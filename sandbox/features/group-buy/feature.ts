/*
 * Adds group buying to the panel: a section to push waiting groups along by hand, and links to
 * sample groups in different states. The section lists the groups with an order waiting for more
 * buyers. Its two buttons post the group's id to the calls of the same names, which fill a place
 * or end the group at once.
 */
import { STATE_GROUP_WAIT } from '@/constants/order'
import { clockTick } from '../../events.ts'
import { html } from '../../html.ts'
import type { Feature, Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { groups, hasEnded, openIndex, requireGroup } from './groups.ts'
import type { Group } from './groups.ts'
import { releaseIfFull } from './joining.ts'
import { groupOrders, membersOf } from './members.ts'

/**
 * A group leaves the list once it has ended or no order in it is waiting, so the buttons appear
 * just where they have a visible effect.
 */
const isAwaited = (world: World, group: Group) =>
  !hasEnded(world, group) &&
  groupOrders(world, group).some(({ state }) => state === STATE_GROUP_WAIT)

const showGroup = (world: World, group: Group) =>
  html`<li>
    <small
      >${group.name} · ${membersOf(world, group, openIndex(group)).length}/${group.size}人</small
    >
    <form action="/sandbox/join-group">
      <button name="id" value="${group.id}">来一位邻居</button>
    </form>
    <form action="/sandbox/end-group"><button name="id" value="${group.id}">立即到期</button></form>
  </li>`

const groupsSection: Section = {
  title: '拼团',

  show: (world) =>
    showList(
      groups(world).flatMap((group) => (isAwaited(world, group) ? [showGroup(world, group)] : [])),
      '有订单在等待成团时，它的团会出现在这里。',
    ),

  calls: {
    'join-group'(world, { id }) {
      const group = requireGroup(world, id)
      // The button may be pressed on a stale panel, after the group has ended; nothing is added
      // then.
      if (hasEnded(world, group)) return
      // Read before the neighbour is added: if that fills the sub-group, the open index moves on,
      // and the release would look at the next one.
      const subGroupIndex = openIndex(group)
      group.neighbours.push({ subGroupIndex, time: now(world) })
      releaseIfFull(world, group, subGroupIndex)
    },

    'end-group'(world, { id }) {
      const group = requireGroup(world, id)
      // The minimum keeps an earlier end time, so ending a group twice does not move its end
      // forward.
      group.endTime = Math.min(group.endTime, now(world))
      // The clock has not moved, so its listeners are told here to notice the new end time now.
      clockTick.emit(world, now(world))
    },
  },
}

export const feature: Feature = {
  title: '拼团',
  sections: { groups: groupsSection },
  // The ids and sub-group numbers are those of the sample groups, so a change to the samples can
  // make a label untrue.
  pages: () => [
    {
      title: '拼团专区',
      route: '/sp-marketing/product/collage-list',
      links: [{ label: '进行中的团' }],
    },
    {
      title: '拼团详情',
      route: '/sp-marketing/product/collage-detail',
      links: [
        { label: '三件商品，还差两人', query: 'id=3' },
        { label: '已参团，等待成团', query: 'id=1', as: 6022, note: '在面板里凑满，或让它到期' },
        { label: '已成团，可跟团', query: 'id=2' },
        { label: '不限时', query: 'id=4' },
        { label: '未开始', query: 'id=5' },
        { label: '开团失败', query: 'id=6' },
        { label: '已成团并结束', query: 'id=7' },
      ],
    },
    {
      title: '拼团商品',
      route: '/sp-marketing/product/collage-goods',
      links: [{ label: '三件商品', query: 'groupId=3&subGroupIndex=1' }],
    },
    {
      title: '参团情况',
      route: '/sp-marketing/product/collage-user',
      links: [
        { label: '三页团员', query: 'groupId=2&subGroupIndex=1' },
        { label: '还没有人', query: 'groupId=5&subGroupIndex=1' },
      ],
    },
  ],
}
