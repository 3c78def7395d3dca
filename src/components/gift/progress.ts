import { PACKAGE_STATE } from '@/service/give-gifts'
import type { PackageProgress } from '@/service/give-gifts'

/** Whether the package can still be shared, received and cancelled. */
export const hasSharesLeft = ({ giftsState, receiveNum, giftsNum }: PackageProgress) =>
  giftsState === PACKAGE_STATE.RUNNING && Number(receiveNum) < Number(giftsNum)
