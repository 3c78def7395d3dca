import { measureVideo } from '@/kit/media'

const largest = 524_288_000
const longest = 600
const badFormat = '仅支持上传mp4和.mov格式的视频'

/** What speaks against the video, or else its measures as the storage wants them. */
export async function checkVideo(video: File): Promise<{ problem: string } | { rulePath: string }> {
  if (!/\.(mp4|mov)$/i.test(video.name)) return { problem: badFormat }
  if (video.size > largest) return { problem: '视频大小不能超过500M' }

  const measures = await measureVideo(video).catch(() => undefined)
  if (!measures) return { problem: badFormat }
  const { width, height, duration } = measures
  if (duration > longest) return { problem: '视频长度不能超过十分钟' }
  return { rulePath: `w${width}h${height}d${Math.round(duration * 1000)}` }
}
