/** The icon names that the back end and older data use. */
export { default as 'a-qov2x', default as 'a-xingzhuang2x' } from './logo'
export { soldOut as yiqiangguang, offShelf as yixiajia } from './stamps'

// Navigation
export { default as 'a-shouye02x' } from 'icon:house'
export { default as shouye1 } from 'icon:house-fill'
export { default as hudong } from 'icon:chat-circle-dots'
export { default as 'a-hudong-xuanzhong3x' } from 'icon:chat-circle-dots-fill'
export { default as 'a-chupinquan02x' } from 'icon:users-three'
export { default as 'a-chupinquan12x' } from 'icon:users-three-fill'
export { default as 'a-gouwuche02x', default as 'a-gouwuche2x' } from 'icon:shopping-bag'
export { default as 'a-gouwuche12x' } from 'icon:shopping-bag-fill'
export { default as 'a-wode02x' } from 'icon:user'
export { default as 'a-wode12x' } from 'icon:user-fill'
export {
  default as 'a-fanhui2x',
  default as 'a-fanhui2x-copy',
  default as 'arrow-left',
} from 'icon:caret-left'
export { default as 'arrow-right', default as 'a-small_right2x' } from 'icon:caret-right'
export { default as 'arrow-up' } from 'icon:caret-up'
export {
  default as 'arrow-down',
  default as xiala,
  default as 'a-xialajiantou2x',
  default as 'a-xialajiantou2x-copy',
} from 'icon:caret-down'
export { default as 'arrow-up-line', default as 'arrow-upward' } from 'icon:arrow-up'
export { default as 'arrow-down-line' } from 'icon:arrow-down'
export { default as 'menu-line' } from 'icon:list'

// Actions
export { default as sousuo, default as 'a-bianzu2x1' } from 'icon:magnifying-glass'
export { default as close, default as 'a-quxiao2x' } from 'icon:x'
export { default as plus, default as 'a-jiahao2x' } from 'icon:plus'
export { default as minus, default as 'a-jian2x' } from 'icon:minus'
export { default as 'checkbox-mark', default as 'a-gou2x' } from 'icon:check'
export { default as gouxuankuang } from 'icon:check-square'
export { default as backspace } from 'icon:backspace'
export { default as fuzhi, default as 'a-fuzhi2x' } from 'icon:copy'
export { default as 'a-fuzhilianjie2x' } from 'icon:link-simple'
export { default as 'a-shanchu2x' } from 'icon:trash'
export { default as 'a-saomiao2x' } from 'icon:scan'
export { default as 'a-zhengyan2x', default as liulanshangpin } from 'icon:eye'
export { default as 'a-biyan2x' } from 'icon:eye-slash'
export { default as xiazai, default as xiazai1 } from 'icon:download-simple'
export { default as 'a-lujing2x' } from 'icon:play-fill'
export { default as 'a-shipin2x' } from 'icon:play-circle'
export { default as 'volume-fill' } from 'icon:speaker-high-fill'
export { default as 'phone-fill' } from 'icon:phone-fill'
export { default as 'a-denglu2x' } from 'icon:sign-in'
export { default as 'a-suofen2x' } from 'icon:user-plus'

// Sharing and liking
export {
  default as zhuanfa,
  default as 'a-zhuanfa2x',
  default as 'a-fenxiang2x',
  default as 'a-fenxiang02x',
  default as 'a-fenxiangicon2x',
} from 'icon:share-fat'
export { default as 'a-weixin2x' } from 'icon:wechat-logo'
export { default as 'a-pengyouquan2x' } from 'icon:aperture'
export { default as 'a-fenxiangtupian2x' } from 'icon:image'
export { default as 'a-erweimafenxiang2x' } from 'icon:qr-code'
export { default as dianzan, default as 'a-dianzan2x' } from 'icon:heart'
export { default as 'dianzan-jihuo' } from 'icon:heart-fill'
export {
  default as shoucang,
  default as 'a-shoucangicon2x',
  default as 'a-xuyuan2x',
} from 'icon:star'
export {
  default as 'shoucang-jihuo',
  default as 'a-shoucangicona2x',
  default as 'a-xuyuan12x',
  default as wujiaoxing,
} from 'icon:star-fill'
export { default as pinglun, default as 'a-pinglun2x' } from 'icon:chat-circle-text'
export { default as 'a-canyuhuati2x' } from 'icon:hash'
export { default as 'a-caogaoxiangicon2x' } from 'icon:note-pencil'
export { default as 'a-live2x' } from 'icon:broadcast'
export { default as huo, default as 'a-bianzu2x' } from 'icon:fire'
export { default as 'a-zuixin-12x' } from 'icon:sparkle'

// Status
export { default as xiaoxi, default as 'a-xiaoxi02x', default as 'message-3-line' } from 'icon:bell'
export { default as 'a-xiaoxi12x' } from 'icon:bell-fill'
export { default as 'a-laba2x' } from 'icon:megaphone-simple'
export { default as 'question-circle' } from 'icon:question'
export { default as 'info-circle', default as 'information-line' } from 'icon:info'
export { default as 'a-gantanhao2x' } from 'icon:warning-circle'
export { default as 'a-quxiao2x1' } from 'icon:x-circle'
export { default as 'a-dengdai2x' } from 'icon:clock'
export { default as 'a-wancheng2x', default as 'a-yiwancheng2x' } from 'icon:check-circle'
export { default as 'a-gouxuan2x' } from 'icon:check-circle-fill'

// Orders
export {
  default as 'a-dingdan2x',
  default as 'a-xiadan2x',
  default as laodingdan,
} from 'icon:clipboard-text'
export { default as 'a-daifahuo2x', default as querenshouhuo } from 'icon:package'
export { default as 'a-daishouhuo2x', default as 'a-wuliu2x' } from 'icon:truck'
export { default as 'a-shouhoufuwu2x' } from 'icon:arrow-u-up-left'
export { default as 'a-kaipiaolishi2x' } from 'icon:receipt'
export { default as yunfeixian } from 'icon:umbrella'
export { default as 'a-goumaishangpinicon3x' } from 'icon:bag'
export { default as 'a-huangoushangpinicon3x' } from 'icon:swap'

// Money and prizes
export {
  default as 'a-daifukuan2x',
  default as 'a-wodeqianbao2x',
  default as laoqianbao,
  default as zhifubao,
} from 'icon:wallet'
export { default as yuezhuanru } from 'icon:hand-coins'
export { default as 'a-jifen2x' } from 'icon:coins'
export { default as youhuiquan, default as 'a-hongbaokaquan2x' } from 'icon:ticket'
export { default as pingtailijian, default as huodonglijian } from 'icon:seal-percent'
export { default as 'a-shandian2x' } from 'icon:lightning'
export { default as 'a-wodechoujiang2x' } from 'icon:confetti'
export { default as 'a-wodepintu2x' } from 'icon:puzzle-piece'
export {
  default as 'a-xiaoxiaole2x',
  default as 'a-xiaoxiaolebeifen22x',
} from 'icon:game-controller'
export { default as 'a-koubeibangdanmiaoshabeifen2x' } from 'icon:ranking'
export { default as 'a-gundongzu18' } from 'icon:medal'
export { default as renwu } from 'icon:list-checks'

// The user
export { default as gerenxinxi } from 'icon:user-circle'
export { default as shenfen } from 'icon:identification-card'
export { default as 'a-chengjiuzhengshu2x' } from 'icon:certificate'
export { default as 'a-dizhi2x', default as 'a-dizhiguanli2x' } from 'icon:map-pin'
export { default as 'a-zhanghaoshezhi2x' } from 'icon:gear-six'
export { default as 'a-anquanyanzheng2x' } from 'icon:shield-check'
export { default as 'a-lianxikefu2x', default as 'a-lianxikefuyijidaohang2x' } from 'icon:headset'
export { default as 'a-tousujianyi2x' } from 'icon:chat-teardrop-text'
export { default as jiankang0 } from 'icon:heartbeat'
export { default as jiankang1 } from 'icon:heartbeat-fill'
