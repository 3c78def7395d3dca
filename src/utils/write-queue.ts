/**
 * Writes one value of one record, one request at a time. Of the values that arrive during a request
 * only the latest is written next. Every call resolves when the queue is empty, with the value that
 * the back end then holds; a failed write leaves that value unchanged.
 */
export function writeQueue<Value>(saved: Value, write: (value: Value) => Promise<unknown>) {
  let wanted = saved
  let running: Promise<Value> | undefined

  async function flush() {
    while (wanted !== saved) {
      const value = wanted
      try {
        await write(value)
        saved = value
      } catch {
        if (wanted === value) wanted = saved
      }
    }
    return saved
  }

  return (value: Value): Promise<Value> => {
    wanted = value
    return (running ??= flush().finally(() => (running = undefined)))
  }
}
