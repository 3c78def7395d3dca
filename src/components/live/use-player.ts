import { onBeforeUnmount, onMounted, shallowRef, useTemplateRef } from 'vue'
import { createPlayer } from '@/kit/player'
import type { Player, PlayerOptions } from '@/kit/player'

/** A player in the element with the template ref "frame", from mounting until unmounting. */
export function usePlayer(options: PlayerOptions) {
  const frame = useTemplateRef<HTMLElement>('frame')
  const player = shallowRef<Player>()
  onMounted(() => (player.value = createPlayer(frame.value!, options)))
  onBeforeUnmount(() => player.value?.destroy())
  return player
}

/** Sizes are pixels; without them the player fills its page. */
export const playerSize = (width?: number | string, height?: number | string) => ({
  width: width ? `${parseFloat(String(width))}px` : '100%',
  height: height ? `${parseFloat(String(height))}px` : '100%',
})
