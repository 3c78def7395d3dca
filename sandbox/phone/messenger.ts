/*
 * Plays the messenger's own dialogs: permission to log in, sending a card, a mini program and
 * accepting a transfer. Each is a sheet opened through ask, whose promise tells the caller how it
 * ended.
 */
import type { MiniProgram, ShareCard } from '@/kit/host'
import type { MessengerUser } from '../features/device/messenger.ts'
import { html } from '../html.ts'
import { ask } from './sheet.ts'

/**
 * The first user is preselected, so that accepting at once still yields an openId.
 */
const showUser = ({ openId, name, photo }: MessengerUser, index: number) => html`
  <label>
    <img src="${photo}" alt="" />
    <span>${name}</span>
    <input type="radio" name="openId" value="${openId}" ${index ? '' : 'checked'} />
  </label>
`

/** Asks which messenger user authorizes the app, and resolves with their openId. */
export async function askPermission(users: MessengerUser[]): Promise<string> {
  const fields = await ask({
    title: 'QOV 申请使用',
    content: html`<p>你的昵称、头像</p>
      ${users.map(showUser)}`,
    refuse: '拒绝',
    accept: '允许',
  })
  return fields.get('openId') as string
}

const sentWidth = 540

/** A blob URL dies with its page, so the card gets a smaller copy of the picture as a data URL. */
export async function attachPicture(card: ShareCard): Promise<ShareCard> {
  // Cards without a picture, or with one at a lasting address, pass unchanged.
  if (!card.imageUrl?.startsWith('blob:')) return card
  const picture = new Image()
  picture.src = card.imageUrl
  // The natural size is known only once the picture has loaded, and the canvas needs it.
  await picture.decode()
  const canvas = document.createElement('canvas')
  canvas.width = sentWidth
  // Keeps the proportions: 1080 by 810 becomes 540 by 405. Narrower pictures are enlarged to the
  // same width.
  canvas.height = (sentWidth * picture.naturalHeight) / picture.naturalWidth
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height)
  return { ...card, imageUrl: canvas.toDataURL('image/webp') }
}

export const askToSend = ({ scene, title, summary, imageUrl }: ShareCard) =>
  ask({
    title: scene === 'WXSceneTimeline' ? '发表到朋友圈' : '发送给朋友',
    content: html`<p>${title}<small>${summary}</small></p>
      <img class="card" src="${imageUrl}" alt="" />`,
    refuse: '取消',
    accept: '发送',
  })

/**
 * This sheet has no refusal, only the way back.
 */
export const showMiniProgram = ({ id, path }: MiniProgram) =>
  ask({
    title: '小程序',
    content: html`<p>${id}<small>${path}</small></p>`,
    accept: '返回 QOV',
  })

export const askToAccept = (amount: string) =>
  ask({
    title: '商家转账',
    content: html`<p>QOV 向你转账 ￥${amount}<small>确认后存入零钱</small></p>`,
    refuse: '暂不收款',
    accept: '确认收款',
  })
