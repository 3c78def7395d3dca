import { computed, onMounted, reactive, ref, watch } from 'vue'
import { useTimer } from '@/kit/timers'

const SLIDE_CHANGE_MS = 200
const AFTER_SEEK_MS = 500

/** Plays a slide's video while the slide is the current one, and lets a slider seek in it. */
export function usePlayback(
  getVideo: () => HTMLVideoElement | undefined,
  isCurrent: () => boolean,
) {
  const playTimer = useTimer()
  const seekTimer = useTimer()

  const isPlaying = ref(false)
  const isSeeking = ref(false)
  /** In percent. */
  const progress = ref(0)
  /** In seconds; 0 until it is known. */
  const duration = ref(0)
  const position = computed(() => (duration.value * progress.value) / 100)

  async function play() {
    const video = getVideo()
    if (!video || !isCurrent()) return
    isPlaying.value = true
    // Browsers may refuse to play before the first tap, and a pause rejects a pending play.
    await video.play().catch(() => (isPlaying.value = !video.paused && !video.error))
  }

  function pause() {
    playTimer.stop()
    getVideo()?.pause()
    isPlaying.value = false
  }

  const toggle = () => (isPlaying.value ? pause() : play())

  function readTimes() {
    const video = getVideo()
    if (!video || !Number.isFinite(video.duration)) return
    duration.value = video.duration
    if (isPlaying.value) progress.value = (video.currentTime / video.duration) * 100 || 0
  }

  function beginSeek() {
    seekTimer.stop()
    isSeeking.value = true
    pause()
  }

  function endSeek() {
    getVideo()!.currentTime = position.value
    seekTimer.after(AFTER_SEEK_MS, () => (isSeeking.value = false))
    return play()
  }

  onMounted(play)
  watch(isCurrent, (current) => (current ? playTimer.after(SLIDE_CHANGE_MS, play) : pause()))

  return reactive({
    isPlaying,
    isSeeking,
    progress,
    duration,
    position,
    pause,
    toggle,
    readTimes,
    beginSeek,
    endSeek,
  })
}

export type Playback = ReturnType<typeof usePlayback>
