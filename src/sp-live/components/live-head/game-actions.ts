import { $toast } from '@/framework/utils/common'
import { BAG_STATE, COMMENT_TYPE, RAIN_STATE, WHEEL_STATUS } from '@/service/live'
import type { GameTask } from '../games/tasks'
import type { FastComment } from '../live-control/chat/use-sending'
import type { GamePopups, GetPopups } from './game-popups'
import type { GameRecords } from './game-records'

/** What the overlay does for the games. A comment and a like resolve with whether they were sent. */
export interface RoomActions {
  doFastSend(comment: FastComment): Promise<boolean>
  doLike(): Promise<boolean>
  doShare(): unknown
  /** Without ids, all of the room's goods. */
  showGoods(goodsIds?: number[]): unknown
}

/** The reactions to the games' icons and popups. */
export function gameActions(games: GameRecords, popups: GetPopups, room: RoomActions) {
  async function carryOut(task: GameTask, isForWheel: boolean) {
    switch (task.type) {
      case 'gift_comment': {
        const comment = { commentType: COMMENT_TYPE.TEXT, commentContent: task.commentContent }
        // With the task's type, the chat confirms the comment itself.
        if (!isForWheel) return room.doFastSend({ ...comment, type: task.type })
        return (await room.doFastSend(comment)) && void $toast('评论成功')
      }
      case 'gift_like':
        if (!(await room.doLike())) return
        return void $toast(isForWheel ? '点赞成功' : '点赞成功，请在直播间等待开奖')
      case 'gift_share':
        return room.doShare()
      case 'gift_order':
        return room.showGoods(task.goodsIds)
    }
  }

  return {
    handleJoinGiftLottery: (task: GameTask) => carryOut(task, true),

    handleJoinGift(task: GameTask) {
      popups().bag?.close()
      popups().rain?.close()
      return carryOut(task, false)
    },

    openGame(game: keyof GamePopups) {
      if (game === 'gifts') popups().gifts?.open()
      if (game === 'bag') popups().bag?.queryLucklyDetail()
      if (game === 'rain') popups().rain?.showPop(games.redBag.id)
      if (game === 'wheel' && games.lotteryBag.id) popups().wheel?.showLottery()
    },

    /** Only the icon's label changes; the back end announces the change itself. */
    endCountDown(game: keyof GamePopups) {
      if (game === 'bag') games.giftPack.state = BAG_STATE.DRAWN
      if (game === 'rain') games.redBag.state = RAIN_STATE.RUNNING
      if (game === 'wheel') games.lotteryBag.status = WHEEL_STATUS.RUNNING
    },
  }
}
