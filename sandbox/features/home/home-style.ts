import { topicLink } from '../../links.ts'
import { picture } from '../../pictures.ts'

const ink = '#1a1a1a'
const white = '#ffffff'

/** Overrides of the app's default home style. Lengths are in rpx. */
export const homeStyle = () => ({
  search: true,
  logo: picture('logo.svg'),
  background: '#f5f5f5',
  borderRadius: 24,
  msmt: 24,
  column: { bgColor: white },
  banner: { width: 702, height: 680, mt: 8, mb: 24 },
  notice: {
    enable: true,
    height: 88,
    background: white,
    color: ink,
    mode: 2,
    content: '春日轻装出发：帆布托特、草帽与墨镜，两件八五折',
    jump: topicLink('trip'),
  },
  floor: [{ id: 2, layout: 1 }],
  menu: { iconColor: '#696969', activefontColor: '#007c80' },
})
