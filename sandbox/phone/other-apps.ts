import { html } from '../html.ts'
import { ask } from './sheet.ts'

export const showDialler = (phoneNumber: string) =>
  ask({ title: '电话', content: html`<p>${phoneNumber}</p>`, refuse: '取消', accept: '呼叫' })

export const showBrowser = (url: string) =>
  ask({
    title: '浏览器',
    content: html`<p><a href="${url}" target="_blank" rel="noopener">${url}</a></p>`,
    accept: '返回 QOV',
  })

export async function showScanner() {
  const content = html`<p><input name="code" aria-label="条码内容" value="QN1402885566017" /></p>`
  const fields = await ask({ title: '扫一扫', content, refuse: '取消', accept: '识别' })
  return fields.get('code') as string
}
