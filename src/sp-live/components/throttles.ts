/** Lets a call through and drops the others until its `wait` has passed; each call brings its own. */
export function createGate() {
  let opensAt = -Infinity
  return (wait: number) => {
    const now = performance.now()
    if (now < opensAt) return false
    opensAt = now + wait
    return true
  }
}
