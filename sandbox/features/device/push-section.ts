/*
 * Plays the phone's notification tray. Sending adds a push to the table, opening one only marks
 * it, and `take-opened-pushes` later hands the links of the marked ones to the caller. A push
 * stores just its kind; text and link are looked up in `samples`, so a kind has to be one of its
 * keys.
 */
import { html } from '../../html.ts'
import { pageLink } from '../../links.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { table } from '../../world.ts'

/** By kind: the notification's text, and the link that it opens. */
const samples: Record<string, { text: string; link: string }> = {
  商品: {
    text: '您关注的商品正在限时抢购',
    link: JSON.stringify({ key: 'product', value: { productId: 1001 } }),
  },
  公告: { text: '假期发货与客服安排', link: JSON.stringify({ key: 'notice', value: { id: 1 } }) },
  消息: { text: '您有新的消息', link: pageLink('/sp-user/user/message') },
}

/** The phone's notifications. An opened one waits here until the app is in front. */
const pushes = table('pushes', (): { kind: string; isOpened?: boolean }[] => [])

export const pushSection: Section = {
  title: '推送',

  show: (world) => html`
    ${showList(
      pushes(world).map(
        ({ kind, isOpened }, index) => html`
          <li>
            ${samples[kind]!.text}
            ${
              isOpened
                ? html`<small
                    >已点开：切回应用，或<a href="/" target="_blank">重新启动它</a></small
                  >`
                : html`<form action="/sandbox/open-push">
                    <button name="index" value="${index}">点开</button>
                  </form>`
            }
          </li>
        `,
      ),
      '发出的推送会出现在这里，就像在手机的通知栏里。',
    )}
    <form action="/sandbox/send-push">
      ${Object.keys(samples).map(
        (kind) => html`<button name="kind" value="${kind}">推送${kind}</button> `,
      )}
    </form>
  `,

  calls: {
    'send-push': (world, { kind }) => void pushes(world).unshift({ kind: kind! }),

    'open-push'(world, { index }) {
      // The index is the row's place in the list as rendered. One that points at no push is
      // ignored.
      const push = pushes(world)[Number(index)]
      if (push) push.isOpened = true
    },

    'take-opened-pushes'(world) {
      // `splice(0)` empties the table and returns what was in it, so an opened push is handed over
      // once.
      const all = pushes(world).splice(0)
      // Unopened pushes go back in their old order and stay in the tray.
      pushes(world).push(...all.filter(({ isOpened }) => !isOpened))
      return all.filter(({ isOpened }) => isOpened).map(({ kind }) => samples[kind]!.link)
    },
  },
}
