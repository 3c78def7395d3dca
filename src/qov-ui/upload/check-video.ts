import { measureVideo } from '@/kit/media'
import { readMovieHeader } from './movie-header'

const maxBytes = 524_288_000
const maxSeconds = 600
const badFormat = '仅支持上传mp4和.mov格式的视频'

/** Many browsers can't decode an iPhone's HEVC: they fail, or play only the sound at size 0. */
async function readMetadata(video: File) {
  const decoded = await measureVideo(video).catch(() => undefined)
  return decoded?.width ? decoded : readMovieHeader(video).catch(() => undefined)
}

/** Resolves with why the video is refused, or with its size and duration for the storage path. */
export async function checkVideo(video: File): Promise<{ problem: string } | { rulePath: string }> {
  if (!/\.(mp4|mov)$/i.test(video.name)) return { problem: badFormat }
  if (video.size > maxBytes) return { problem: '视频大小不能超过500M' }

  const metadata = await readMetadata(video)
  if (!metadata) return { problem: badFormat }
  const { width, height, duration } = metadata
  if (duration > maxSeconds) return { problem: '视频长度不能超过十分钟' }
  return { rulePath: `w${width}h${height}d${Math.round(duration * 1000)}` }
}
