/*
 * Reads sample trial feedback from a CSV file beside the code and pairs each line with a neighbour
 * chosen by its index.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { TrialFeedback } from '@/service/product'
import { picture } from '../../pictures.ts'
import { neighbour } from '../account/neighbours.ts'

const addressOf = (name: string) =>
  picture(name.startsWith('video/') ? `${name}.mp4` : `goods/${name}.webp`)

function readLine(line: string, index: number): TrialFeedback {
  // A comma inside the text would end it early, as only the first two parts are kept.
  const [feedbackContent, media] = line.split(',') as [string, string]
  return {
    ...neighbour(index),
    feedbackContent,
    feedbackImages: media && media.split(' ').map(addressOf).join(','),
  }
}

export function readFeedback(): TrialFeedback[] {
  const text = readFileSync(join(import.meta.dirname, 'feedback.csv'), 'utf8')
  return text.trim().split('\n').slice(1).map(readLine)
}
