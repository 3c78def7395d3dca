const tick = 1000

let offset = 0
let timer: ReturnType<typeof setInterval> | undefined

/** The server's time. It is not reactive: components read it on their own timer. */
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
