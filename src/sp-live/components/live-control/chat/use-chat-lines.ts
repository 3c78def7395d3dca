import { reactive, shallowRef } from 'vue'
import { useTimer } from '@/kit/timers'
import type { Children } from '../children'
import type { ChatLine } from './records'

const flushWindow = 500
const linesPerFlush = 6
const mostLines = 60
const keptLines = 30

const shortened = (lines: ChatLine[]) =>
  lines.length > mostLines ? lines.slice(-keptLines) : lines

/** The message list. Received lines wait in a buffer, so that a busy room renders twice a second. */
export function useChatLines({ chatView }: Pick<Children, 'chatView'>) {
  const msgList = shallowRef<ChatLine[]>([])
  const flushTimer = useTimer()
  let buffer: ChatLine[] = []
  let isWindowOpen = false

  function flush() {
    const view = chatView()
    // Cutting the list at its top would move the lines that the viewer is reading.
    const lines = [...msgList.value, ...buffer]
    msgList.value = view && !view.isScroll ? lines.slice(0, mostLines) : shortened(lines)
    view?.handMsgSuccess(Math.max(buffer.length, 1))
    buffer = []
    isWindowOpen = false
  }

  function enqueue(line: ChatLine) {
    buffer = [...buffer, line].slice(-linesPerFlush)
    if (!isWindowOpen) flushTimer.after(flushWindow, flush)
    isWindowOpen = true
  }

  function append(line: ChatLine) {
    msgList.value = shortened([...msgList.value, line])
  }

  function remove(sequences: number[]) {
    const stays = ({ sequence }: ChatLine) => !sequences.includes(sequence!)
    buffer = buffer.filter(stays)
    msgList.value = msgList.value.filter(stays)
  }

  return reactive({ msgList, enqueue, append, remove })
}
