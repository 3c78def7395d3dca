import { campaignShare } from '@/components/campaign/share'
import type { JielongActivity } from '@/service/jielong'

const sharePicture = `${import.meta.env.VITE_IMAGE_HOST}/relay-share.png`

export function relayShare({ id, shareDesc, title, shareImg }: JielongActivity) {
  const text = shareDesc || title
  return campaignShare({
    path: '/sp-user/user/jielongActive',
    query: { jielongId: id },
    title: text,
    desc: text,
    image: shareImg || sharePicture,
  })
}

/** The relay's own colour and background, in place of the mood's. */
export const relayStyle = ({ topicColor, topicGroundImage }: JielongActivity) => ({
  ...(topicColor && { '--mood-deep': topicColor, '--mood-mark': topicColor }),
  ...(topicGroundImage && {
    '--ground-picture': `url(${JSON.stringify(topicGroundImage)})`,
  }),
})
