/*
 * Chooses a poster background, submits it with the check-in and resolves with it. When the
 * submission fails, the user's info tells whether the check-in was recorded after all.
 */
import { getInfo, submit } from '@/service/check-in'
import type { CheckInActivity, CheckInBody } from '@/service/check-in'
import { splitAddresses } from '@/utils/split-addresses'
import { unlessDone } from '@/utils/unless-done'

function choosePosterImage({ clockPoster, posterImages }: CheckInActivity) {
  const images = clockPoster ? splitAddresses(posterImages) : []
  // The random number runs from 0 to 99; with 3 images, 50 picks index 2. Without images the
  // remainder is NaN, which ends in the empty string.
  return images[Math.floor(Math.random() * 100) % images.length] ?? ''
}

/** Resolves with the background of this check-in's poster; empty when there is no poster. */
export async function sendCheckIn(activity: CheckInActivity, values: CheckInBody['values'] = []) {
  const posterImageUrl = choosePosterImage(activity)
  await submit({ id: activity.id, values, posterImageUrl }).catch(
    unlessDone(async () => (await getInfo(activity.id)).clocked),
  )
  return posterImageUrl
}
