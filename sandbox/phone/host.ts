import type { PhoneHost } from '@/kit/host'
import type { MessengerUser } from '../gateway/messenger.ts'

const messengerScheme = 'weixin://'

interface Messenger {
  isInstalled: boolean
  users: MessengerUser[]
}

/** The app wants its answer at once, and the switch may have been thrown a moment ago. */
function readMessenger(): Messenger {
  const request = new XMLHttpRequest()
  request.open('POST', '/sandbox/messenger', false)
  request.send()
  return JSON.parse(request.responseText)
}

const host: PhoneHost = {
  isInstalled: ({ iosScheme }) => iosScheme === messengerScheme && readMessenger().isInstalled,

  signInServices: async () => [
    {
      id: 'weixin',
      async authorize() {
        const { askPermission } = await import('./permission-sheet.ts')
        const openId = await askPermission(readMessenger().users)
        const body = new URLSearchParams({ openId })
        return (await fetch('/sandbox/authorize', { method: 'POST', body })).json()
      },
    },
  ],
}

window.phoneHost = host
