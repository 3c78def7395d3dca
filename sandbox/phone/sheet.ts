/*
 * Turns a question into a modal dialog, and its closing into a promise. The element exists only
 * from the call until it closes, so questions share no state.
 */
import { html } from '../html.ts'
import type { Html } from '../html.ts'

interface Question {
  title: string
  content: Html
  /**
   * Without it there is no refusing button, but Escape still closes the dialog and rejects.
   */
  refuse?: string
  accept: string
}

/** A dialog of the phone or of another app. Resolves with the form's fields if the user accepts. */
export function ask({ title, content, refuse, accept }: Question): Promise<FormData> {
  const sheet = document.createElement('dialog')
  sheet.className = 'phone-sheet'
  sheet.innerHTML = html`
    <link rel="stylesheet" href="/sandbox/phone/sheet.css" />
    <form method="dialog">
      <h2>${title}</h2>
      ${content}
      <footer>
        ${refuse && html`<button>${refuse}</button>`}
        <button value="accepted">${accept}</button>
      </footer>
    </form>
  `.text
  document.body.append(sheet)
  sheet.querySelector('link')!.onload = () => sheet.showModal()

  return new Promise((resolve, reject) => {
    sheet.onclose = () => {
      const fields = new FormData(sheet.querySelector('form')!)
      sheet.remove()
      // Only the accepting button carries a value, so a non-empty `returnValue` proves that it was
      // pressed.
      if (sheet.returnValue) resolve(fields)
      else reject({ message: '用户取消' })
    }
  })
}
