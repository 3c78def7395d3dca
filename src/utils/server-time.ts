const tick = 1000

let offset = 0
let timer: ReturnType<typeof setInterval> | undefined

/** The back end's clock. It isn't observed: whoever shows it reads it on a tick of their own. */
export const serverClock = { time: 0 }

function startAt(time: number) {
  clearInterval(timer)
  serverClock.time = time
  timer = setInterval(() => (serverClock.time = Date.now() + offset), tick)
}

export const startServerClock = () => startAt(Date.now())

export function $updateServerTime(time: number) {
  offset = time - Date.now()
  startAt(time)
}
