import { neighbourOf, viewers } from '../account/neighbours.ts'

/** Viewers without an account, who fill the chat and the rankings. */
export const audience = () =>
  viewers.map(({ uid, userName }) => ({ uid, nick: userName, avatar: neighbourOf(uid).userPhoto }))
