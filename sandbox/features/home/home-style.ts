/*
 * Builds the style object that the home config carries as a JSON string. The festive flag changes
 * three things together: the mode of the notice, the animated strip and placeEnable. The floor
 * entries use the ids 2 and 4, which homeFloors gives to two of its floors.
 */
import { topicLink } from '../../links.ts'
import { picture } from '../../pictures.ts'

/**
 * Colours both the notice text and the product titles of floor 4.
 */
const ink = '#1a1a1a'
const white = '#ffffff'

/** Overrides of the app's default home style. Lengths are in rpx. */
export const homeStyle = (isFestive: boolean) => ({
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
    mode: isFestive ? 2 : 1,
    content: '春日轻装出发：帆布托特、草帽与墨镜，两件八五折',
    jump: topicLink('trip'),
  },
  bullet: true,
  animation: {
    enable: isFestive,
    bgImg: picture('home/strip.webp'),
    scrollImg: picture('home/strip-words.webp'),
    time: '12',
  },
  placeEnable: isFestive,
  placeUrl: picture('home/floors-title.webp'),
  floor: [
    { id: 2, layout: 1 },
    {
      id: 4,
      layout: 2,
      productBgColor: white,
      productTitleColor: ink,
      productPriceColor: '#d0351a',
    },
  ],
  menu: { iconColor: '#696969', activefontColor: '#007c80' },
})
