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
