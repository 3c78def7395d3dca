import type { RainMode } from '../live-red-packet/use-rain'

interface GamePopup {
  readonly show: boolean
  close(): void
}

/** What the header needs of the games' popups. */
export interface GamePopups {
  bag: GamePopup & { queryLucklyDetail(): unknown }
  rain: GamePopup & {
    showPop(id?: number): unknown
    queryDetail(mode: RainMode, id?: number): unknown
  }
  wheel: GamePopup & { showLottery(isSimple?: boolean): unknown; getLotteryActivity(): unknown }
  gifts: GamePopup & { open(): unknown }
}

/** Each is null once the header has gone. */
export type GetPopups = () => { [Game in keyof GamePopups]: GamePopups[Game] | null }
