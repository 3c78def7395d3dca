/*
 * Builds a dialog that offers the messenger's users as radio buttons, the first one preselected,
 * and turns its closing into a promise. The chosen `openId` comes back only if the allowing button
 * closed the dialog.
 */
import type { MessengerUser } from '../gateway/messenger.ts'
import { html } from '../html.ts'

const showUser = ({ openId, name, photo }: MessengerUser, index: number) => html`
  <label>
    <img src="${photo}" alt="" />
    <span>${name}</span>
    <input type="radio" name="openId" value="${openId}" ${index ? '' : 'checked'} />
  </label>
`

const showQuestion = (users: MessengerUser[]) => html`
  <link rel="stylesheet" href="/sandbox/phone/permission-sheet.css" />
  <form method="dialog">
    <h2>QOV 申请使用</h2>
    <p>你的昵称、头像</p>
    ${users.map(showUser)}
    <footer>
      <button>拒绝</button>
      <button value="allowed">允许</button>
    </footer>
  </form>
`

/** The messenger's question to its user; resolves with the id of the user who allows it. */
export function askPermission(users: MessengerUser[]): Promise<string> {
  const sheet = document.createElement('dialog')
  sheet.className = 'permission-sheet'
  sheet.innerHTML = showQuestion(users).text
  document.body.append(sheet)
  // Opening waits for the style sheet, so the dialog doesn't flash up unstyled.
  sheet.querySelector('link')!.onload = () => sheet.showModal()

  return new Promise((resolve, reject) => {
    sheet.onclose = () => {
      const chosen = new FormData(sheet.querySelector('form')!).get('openId') as string
      sheet.remove()
      // The refusing button has no value and Escape sets none, so both leave the new dialog's
      // `returnValue` empty and end in the rejection.
      if (sheet.returnValue === 'allowed') resolve(chosen)
      else reject({ message: '用户取消' })
    }
  })
}
