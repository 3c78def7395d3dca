import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { TrialFeedback } from '@/service/product'
import { picture } from '../../pictures.ts'

const photos = 4

const addressOf = (name: string) =>
  picture(name.startsWith('video/') ? `${name}.mp4` : `goods/${name}.webp`)

function readLine(line: string, index: number): TrialFeedback {
  const [userName, feedbackContent, media] = line.split(',') as [string, string, string]
  return {
    userPhoto: picture(`avatar-${(index % photos) + 1}.webp`),
    userName,
    feedbackContent,
    feedbackImages: media && media.split(' ').map(addressOf).join(','),
  }
}

export function readFeedback(): TrialFeedback[] {
  const text = readFileSync(join(import.meta.dirname, 'feedback.csv'), 'utf8')
  return text.trim().split('\n').slice(1).map(readLine)
}
