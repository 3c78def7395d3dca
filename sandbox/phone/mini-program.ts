/*
 * Plays what the messenger shows around a mini program: the avatar chooser and the app that
 * receives the returned data.
 */
import type { MessengerUser } from '../features/device/messenger.ts'
import { html } from '../html.ts'
import { ask } from './sheet.ts'

/**
 * The radio's value is the photo's address, which chooseAvatar fetches afterwards; the first is
 * preselected.
 */
const showPhoto = ({ name, photo }: MessengerUser, index: number) => html`
  <label>
    <img src="${photo}" alt="" />
    <span>${name}的头像</span>
    <input type="radio" name="photo" value="${photo}" ${index ? '' : 'checked'} />
  </label>
`

/** The messenger's avatar chooser. */
export async function chooseAvatar(users: MessengerUser[]): Promise<File> {
  const fields = await ask({
    title: '选择头像',
    content: html`${users.map(showPhoto)}`,
    refuse: '取消',
    accept: '使用',
  })
  const photo = await (await fetch(fields.get('photo') as string)).blob()
  // The type comes from the fetched photo, whatever the fixed file name says.
  return new File([photo], 'avatar.tmp.webp', { type: photo.type })
}

export const showCallingApp = (extraData: object) =>
  ask({
    title: '已返回发起绑定的小程序',
    content: html`<p>它收到了<small>${JSON.stringify(extraData)}</small></p>`,
    accept: '知道了',
  })
