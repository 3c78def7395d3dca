const stallTimeout = 60_000

/**
 * The time-out of uploads and downloads. A large file may take any time as long as it makes
 * progress, so call `restart` on each.
 */
export function abortWhenStalled(abort: () => void) {
  let timer = setTimeout(abort, stallTimeout)
  const stop = () => clearTimeout(timer)

  function restart() {
    stop()
    timer = setTimeout(abort, stallTimeout)
  }
  return { restart, stop }
}
