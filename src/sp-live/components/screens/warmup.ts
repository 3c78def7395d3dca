/*
 * Gives a still picture for a live's warm-up; a video's address gets a suffix that asks for a
 * frame.
 */
import type { LiveInfo } from '@/service/live'

type Warmup = Pick<LiveInfo, 'warmupType' | 'warmupContent'>

const video = 1
const frameAtSecondOne = '?vframe/jpg/offset/1/w/750'

export const hasWarmupVideo = ({ warmupType }: Warmup) => Number(warmupType) === video

export const warmupPicture = (live: Warmup) =>
  live.warmupContent && live.warmupContent + (hasWarmupVideo(live) ? frameAtSecondOne : '')
