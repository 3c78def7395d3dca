import type { PhoneHost } from '@/kit/host'
import type { MessengerUser } from '../gateway/messenger.ts'
import { call } from './call.ts'
import { becomeOtherUser } from './other-user.ts'

const messengerScheme = 'weixin://'

interface Messenger {
  isInstalled: boolean
  users: MessengerUser[]
}

const readMessenger = () => call<Messenger>('messenger')

const host: PhoneHost = {
  isInstalled: ({ iosScheme }) => iosScheme === messengerScheme && readMessenger().isInstalled,

  signInServices: async () => [
    {
      id: 'weixin',
      async authorize() {
        const { askPermission } = await import('./messenger.ts')
        const openId = await askPermission(readMessenger().users)
        return call('authorize', { openId })
      },
    },
  ],

  async share(card) {
    const { askToSend, attachPicture } = await import('./messenger.ts')
    const sent = await attachPicture(card)
    await askToSend(sent)
    call('send-card', { card: JSON.stringify(sent) })
  },

  async launchMiniProgram(program) {
    const { showMiniProgram } = await import('./messenger.ts')
    await showMiniProgram(program)
  },
}

becomeOtherUser()
window.phoneHost = host
