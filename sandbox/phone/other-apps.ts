/*
 * Plays the other apps and system screens that a phone would open, each as one dialog built with
 * `ask`. Unless a function catches it, a refused or closed dialog rejects the promise, and the
 * caller has to deal with that. The document viewer and the home screen do catch it, because they
 * have work left after the dialog.
 */
import type { Conversation } from '@/kit/native-modules'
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

/** This phone's viewer shows only PDF files. */
export async function showDocument(file: Blob, name: string) {
  if (file.type !== 'application/pdf') throw { message: 'openDocument:fail' }
  const url = URL.createObjectURL(file)
  const content = html`<p><a href="${url}" target="_blank">${name}</a></p>`
  // Closing with Escape rejects as well; catching that lets the next line release the object URL,
  // after which the link stops working.
  await ask({ title: '文档', content, accept: '返回 QOV' }).catch(() => {})
  URL.revokeObjectURL(url)
}

export const showMessenger = () =>
  ask({ title: '微信', content: html`<p>已打开微信</p>`, accept: '返回 QOV' })

export async function showScanner() {
  const content = html`<p><input name="code" aria-label="条码内容" value="QN1402885566017" /></p>`
  const fields = await ask({ title: '扫一扫', content, refuse: '取消', accept: '识别' })
  return fields.get('code') as string
}

export const showConversation = ({ title = '', uid }: Conversation) =>
  ask({
    title,
    content: html`<p>您好，请问有什么可以帮您？<small>访客 ${uid}</small></p>`,
    accept: '返回 QOV',
  })

export const askToInstall = (version: string) =>
  ask({
    title: '安装程序',
    content: html`<p>要安装 QOV ${version} 吗？</p>`,
    refuse: '取消',
    accept: '安装',
  })

/** The app has ended, so the promise never settles; the only way on is a new start. */
export async function showHomeScreen(text: string): Promise<never> {
  document.getElementById('app')!.style.display = 'none'
  await ask({ title: '桌面', content: html`<p>${text}</p>`, accept: '打开 QOV' }).catch(() => {})
  // Leaving out the hash makes this a full load that starts at the app's first route, while the
  // query keeps choices such as `?as=6022`.
  location.assign(location.pathname + location.search)
  return new Promise(() => {})
}
