import { date } from '@/framework/utils/date'
import { hour } from '../../durations.ts'
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { moveClock, now, resetClock } from '../../world.ts'

export const clockSection: Section = {
  title: '时钟',

  show: (world) => html`
    <p>${date(now(world)).format('YYYY年M月D日 HH:mm')}</p>
    <form action="/sandbox/move-clock">
      <button name="hours" value="1">快进1小时</button>
      <button name="hours" value="24">快进1天</button>
    </form>
    <form action="/sandbox/reset-clock"><button>回到现在</button></form>
  `,

  calls: {
    'move-clock': (world, { hours }) => moveClock(world, Number(hours) * hour),
    'reset-clock': resetClock,
  },
}
